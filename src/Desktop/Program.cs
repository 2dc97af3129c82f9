using Marivos.Desktop;

TerminalOfWindows.Join();
Cultures.DoWithoutIfMissing();
Console.SetError(new LastWords(Console.Error));
Cultures.WriteAPointOrAComma();
Options? options = null;
try
{
    options = Options.Read(args);
    if (!options.WantsHelp)
        return Exit.With(new RunModes(options).Start() ? 0 : 1);
    Console.WriteLine(Options.Help);
    return 0;
}
catch (StartupError fault)
{
    if (options is null or { Live: true })
        MessageBox.Show(fault.Message);
    else
        Console.Error.WriteLine(fault.Message);
    return Exit.With(2);
}
