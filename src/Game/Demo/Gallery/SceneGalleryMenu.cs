using Client.Scenes.Menus;

namespace Sixfold.Game.Demo.Gallery;

public enum SceneGalleryMenuButtonId { None, Drawer, Next }

/// <summary>The sample menu scene: it opens the sample screen over itself, and goes to another scene like it.</summary>
public sealed class SceneGalleryMenu : SceneMenuBase
{
    private readonly Clicked<SceneGalleryMenuButtonId> _clicked = new();
    [Scene] private Label? _placeLabel;
    private int _floor = 1;

    protected override StateStackResult StateInit(StateStack s)
    {
        _floor = Model!.Take<Arrival>()?.Floor ?? 1;                  // the parcel has arrived already
        _placeLabel!.Text = $"Floor {_floor}";
        s.Pull();
        MenuStateDelegates.PushStateFadeIn(s, 0.15f);                 // the scene before left the cover up
        return StateStackResult.Yield;
    }

    protected override StateStackResult StateIdle(StateStack s)
    {
        var clicked = _clicked.Id;
        _clicked.Clear();
        if (clicked == SceneGalleryMenuButtonId.Drawer) LayerGalleryList.Open(s, this);
        else if (clicked == SceneGalleryMenuButtonId.Next) MenuStateDelegates.PushStateTransition(s, Name, new(new Arrival(3 - _floor)));
        else return base.StateIdle(s);                                // watches for a new day
        return StateStackResult.Yield;
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);

    private sealed record Arrival(int Floor);
}
