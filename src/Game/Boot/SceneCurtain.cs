namespace Marivos;

/// <summary>
/// Brings the loading screen back for a scene whose pictures are still in the oven, as they may be in the first minute after the
/// first start. Nobody sees a ship without its hull.
/// </summary>
public sealed class SceneCurtain : AbstractExecutor, IUpdate
{
    private LoadingPanel? _curtain;

    public void Update(float deltaTime) => _curtain?.ShowPicturesCome(Get<Pictures>().ProgressInView);

    protected override void OnInit() => Get<GameLoop>().SceneLate += Draw;

    protected override void Disposeable(bool disposing) => Get<GameLoop>().SceneLate -= Draw;

    private void Draw(bool late)
    {
        Stage stage = Get<Stage>();
        if (late && !stage.Curtained)
        {
            _curtain = Get<Catalogue>().Make<LoadingPanel>(nameof(LoadingPanel));
            stage.Canvas.Add(_curtain); // over all layers: no guide may be tapped through it
            _curtain.ShowAsCurtain();
            stage.Curtained = true;
        }
        else if (!late && _curtain != null)
        {
            _curtain.Active = false;
            _curtain.Destroy();
            _curtain = null;
            stage.Curtained = false;
        }
    }
}
