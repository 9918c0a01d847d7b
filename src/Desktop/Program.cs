using Hushery.Desktop;

return DesktopProgram.Run(args, static () => { });
