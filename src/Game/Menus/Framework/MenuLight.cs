namespace Client.Scenes.Menus;

/// <summary>The light of the player's current place: at home, that of the tab. It has to be below the scene's model.</summary>
public sealed class MenuLight : PlaceLight
{
    private ModelMenuBase? _model;

    protected override void OnCreate() => _model = Object.All<ModelMenuBase>(Reach.Above, hidden: true).FirstOrDefault();

    protected override void OnFrame()
    {
        if (_model != null) Shine($"{(_model is ModelHome home ? ModelHome.SceneOf(home.CurrentTopScene) : _model.CurrentMenuScene)}");
        base.OnFrame();
    }
}
