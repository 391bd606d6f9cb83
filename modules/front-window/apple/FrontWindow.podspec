Pod::Spec.new do |s|
  s.name = 'FrontWindow'
  s.version = '1.0.0'
  s.summary = "Lets libraries find the window to show their dialogs on."
  s.author = 'Velzin'
  s.homepage = 'https://velzin.example'
  s.source = { git: '' }
  s.platform = :ios, '16.4'
  s.static_framework = true
  s.source_files = '*.m'
  s.frameworks = 'UIKit'
end
