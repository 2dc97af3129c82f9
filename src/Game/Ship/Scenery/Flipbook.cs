/*
 * Moves through the chosen loop by elapsed time while shown; Play only swaps the list, and the
 * next Update shows its picture.
 */
namespace Marivos;

/// <summary>Pictures shown in turn, for ever.</summary>
public sealed class Flipbook : Image, IUpdate
{
    private IReadOnlyList<Picture?> _pages = [];
    private float _page;

    public required IReadOnlyDictionary<string, IReadOnlyList<Picture?>> Loops { get; init; }
    public float PagesPerSecond { get; init; } = 6;

    protected override IReadOnlyList<Picture?> Upcoming => _pages;

    public void Play(string name) => _pages = Loops[name];

    public void Update(float deltaTime)
    {
        if (!Shown || _pages.Count == 0)
            return;
        // The position outlives a change of loop, so the remainder also brings it into range: 7.5
        // in a loop of 4 becomes 3.5, page 3.
        _page = (_page + deltaTime * PagesPerSecond) % _pages.Count;
        Picture = _pages[(int)_page];
    }

    protected override void OnStart() => _pages = _pages.Count == 0 ? Loops.Values.First() : _pages;
}
