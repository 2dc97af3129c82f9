using Marivos.Desktop;

try
{
    Options options = Options.Read(args);
    if (!options.WantsHelp)
        return new Runs(options).Start() ? 0 : 1;
    Console.WriteLine(Options.Help);
    return 0;
}
catch (PlainFault fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}
