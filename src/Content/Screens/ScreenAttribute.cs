namespace Marivos.Content;

/// <summary>The template of a screen, named like its panel. All of them are known before the scene is built.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ScreenAttribute : TemplateAttribute
{
    public ScreenAttribute() => Label = "UIPanels_Marivos";
}
