namespace Marivos.Pages;

/// <summary>A page that brings its own camera and light.</summary>
internal sealed class Outlook(Vector2 place, float size, AmbientLight ambientLight) : Node
{
    protected override void OnStart()
    {
        Camera camera = Get<Camera>();
        camera.Place = place;
        camera.Size = size;
        Get<Stage>().World.AmbientLight = ambientLight;
    }

    protected override void OnDestroy() => Get<Stage>().World.AmbientLight = AmbientLight.Noon;
}
