Pod::Spec.new do |s|
  s.name = 'WebData'
  s.version = '1.0.0'
  s.summary = "Empties what the app's web views keep, and keeps no answers to its requests."
  s.author = 'Velzin'
  s.homepage = 'https://velzin.example'
  s.source = { git: '' }
  s.platform = :ios, '16.4'
  s.swift_version = '5.9'
  s.static_framework = true
  s.source_files = '*.swift'
  s.frameworks = 'WebKit'
  s.dependency 'ExpoModulesCore'
end
