// Economy FOLDER [make]: plays the tables in the folder for ninety days, beside those that the schedule would give.
using Marivos;
using Marivos.Economy;

const int Runs = 6;
const int MostChangesShown = 20;
const int Bar = 45;

Book lying = new(args[0]);
Book scheduled = new(args[0]);
new Pricing(scheduled).Apply();
foreach (string change in scheduled.Changes.Take(MostChangesShown))
    Console.WriteLine(change);
Console.WriteLine($"{scheduled.Changes.Count} cells differ from what the schedule gives.\n");

Voyager[] Play(Book book) => [.. Enumerable.Range(1, Runs).Select(seed => new Voyager(book, seed).Play(Pace.Days))];
Voyager[] now = Play(lying);
Voyager[] then = scheduled.Changes is [] ? now : Play(scheduled);

Console.WriteLine(
    $"The first quarter of an hour:\n{string.Concat(now[0].News.TakeWhile(one => one.When.Played < 900)
    .Select(one => $"{TimeSpan.FromSeconds(one.When.Played),7:m\\:ss}  {one.What}\n"))}"
);
Console.WriteLine($"level  {"as the tables lie", -22}{"by the schedule", -22}{"income a minute", 15}  days");
foreach (MarivosLvInfo level in scheduled.Levels.Skip(1))
    Console.WriteLine(
        $"{level.Level, 5}  {When(now, level.Level), -22}{When(then, level.Level), -22}{level.BasicReward, 15:N0}  "
            + new string('#', (int)(Middle(now, level.Level).Now / Moment.DayLength * Bar / Pace.Days))
    );
Console.WriteLine(
    $"\nCoins come from: {string.Join(", ", now[0].Gained.OrderByDescending(source => source.Value)
    .Select(source => $"{source.Key} {source.Value / now[0].Gained.Values.Sum():P0}"))}"
);

Console.WriteLine("\nday  level  missions  room levels  coins in minutes  diamonds  certificates  port points  oil");
foreach (Purse evening in then[0].Purses.GroupBy(purse => purse.Day).Select(day => day.Last()).Where(purse => purse.Day % 10 == 0))
    Console.WriteLine(
        $"{evening.Day, 3}{evening.Level, 7}{evening.Missions, 10}{evening.RoomLevels, 13}{evening.Coins / evening.Income, 18:0}"
            + $"{evening.Diamonds, 10}{evening.Certificates, 14}{evening.PortPoints, 13}{evening.Oil, 5}"
    );

bool makes = args is [_, "make"];
string[] broken =
[
    .. Pace.BrokenPromises(lying),
    .. (makes ? then : now).SelectMany((run, i) => Pace.BrokenPromises(run).Select(promise => $"run {i + 1}: {promise}")),
];
Console.WriteLine(broken is [] ? "Every promise about the pace is kept." : string.Join('\n', broken));
if (makes)
    scheduled.Save();
return broken is [] && (makes || scheduled.Changes is []) ? 0 : 1;

static Moment Middle(Voyager[] runs, int level) =>
    runs.Select(run => run.Levels.GetValueOrDefault(level)).OrderBy(moment => moment.Played).ElementAt(runs.Length / 2);

static string When(Voyager[] runs, int level) =>
    Middle(runs, level) is { Played: > 0 } moment ? $"{moment.Played / 60, 5:0} min, day {moment.Day}" : "not reached";
