using System.Diagnostics;
using System.Globalization;
using Marivos;
using Marivos.Content;
using Marivos.Desktop;

string? Option(string name) => args.SkipWhile(arg => arg != name).Skip(1).FirstOrDefault();

int[] size = [.. (Option("--window") ?? "1920x1080").Split('x').Select(int.Parse)];
using var screen = new DesktopScreen("Marivos", size[0], size[1]);
var machine = new Machine(screen, new Silence(), new Store(), typeof(Gallery).Assembly);
using Game game = Option("--gallery") == null ? new Game(machine) : Game.WithoutScene(machine);
game.Get<Log>().Written += line => Console.Error.WriteLine(line);
if (Option("--gallery") is { } page)
    Gallery.Open(game, page);
if (Option("--picture") is { } file)
{
    float after = float.Parse(Option("--after") ?? "0.5", CultureInfo.InvariantCulture);
    for (float at = 0; at < after; at += 1 / 30f)
        game.Step(default, 1 / 30f);
    do
        game.Draw();
    while (game.Get<Pictures>().Busy);
    screen.SaveAs = file;
    game.Draw();
    return;
}
var input = new DesktopInput(screen);
for (long last = Stopwatch.GetTimestamp(); input.Next(out Input now);)
{
    long time = Stopwatch.GetTimestamp();
    game.Step(now, (float)Stopwatch.GetElapsedTime(last, time).TotalSeconds);
    game.Draw();
    last = time;
}
