using Marivos.Desktop;

try
{
    Options options = Options.Read(args);
    if (!options.WantsHelp)
    {
        // Drafting the ship takes a third of a second: it is done while the window opens.
        _ = Task.Run(() => Marivos.Content.ShipLooks.Plan);
        return new Runs(options).Start() ? 0 : 1;
    }
    Console.WriteLine(Options.Help);
    return 0;
}
catch (PlainFault fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}
