namespace Marivos.Engine;

/// <summary>How soon a picture will be seen. The more urgent is fetched first.</summary>
internal enum Urgency
{
    /// <summary>Nobody has asked for it lately.</summary>
    None,

    /// <summary>Somewhere in the scene, near or not, and nothing stands in for it: a sketch, or a small thing that has none.</summary>
    Far,

    /// <summary>Just outside the view, or about to be shown.</summary>
    Near,

    InView,
}
