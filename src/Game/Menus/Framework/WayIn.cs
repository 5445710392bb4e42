namespace Client.Scenes.Menus;

/// <summary>What a screen gets from its opener, and passes on to the screens that it opens itself.</summary>
/// <param name="Layer">The screen below the one that opens.</param>
/// <param name="Screens">Where the scene keeps its screens.</param>
/// <param name="Result">Where a dialog writes its answer.</param>
/// <param name="Camera">Draws all of them.</param>
/// <param name="Model">The scene's model. The title and the lessons open dialogs without one.</param>
public sealed record Opener(SceneLayerBase Layer, SceneLayerMap Screens, ResultMenuDialog Result, Camera? Camera, ModelMenuBase? Model) : IOpener
{
    public UIMenuHeader? Header => Model?.MenuHeader;
    /// <summary>The source of items' pictures.</summary>
    public ItemKit? ItemKit => Model?.GetItemKit();

    Opener IOpener.Opener => this;
}

/// <summary>Scenes, screens and dialogs: each can open others.</summary>
public interface IOpener
{
    Opener Opener { get; }
    /// <summary>The screens above this one were led to by one that opens again afterwards: this one isn't seen in between.</summary>
    bool OpensAgain => false;
}

/// <summary>A screen whose changes are lost unless the player saves them.</summary>
public interface IUnsaved
{
    bool HasChanged { get; }
    /// <summary>Asks whether to save them. If there are still changes afterwards, the player wants to stay.</summary>
    IEnumerator CoAskToSave(StateStack s, IOpener from);
}

/// <summary>A screen's name, and the name of its layout if that differs.</summary>
public readonly record struct ScreenName(string Name, string Layout)
{
    public string Bundle => "scenes/" + Layout[..Layout.IndexOf('_')].ToLowerInvariant();

    public static implicit operator ScreenName(string name) => new(name, name);
}

/// <summary>
/// Opens screens. Only a screen's own Open calls this: it is next to the Initialize that reads the arguments, so nothing else has to know their order.
/// The caller sleeps until the screen has closed; from then on the answer holds the result.
/// </summary>
public static class WayIn
{
    /// <summary>Receives the name of each screen that opens: scripts count them.</summary>
    internal static Action<string>? Opening { get; set; }

    /// <summary>A page of a menu. Its first argument is the model.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="screen">What opens.</param>
    /// <param name="more">The other arguments. Not an array: an array of cards, passed alone, would be split into one argument per card.</param>
    public static Answer Screen<TScreen>(StateStack s, IOpener from, ScreenName screen, params List<object?> more) where TScreen : SceneLayerBase =>
        Open(s, from, screen, [from.Opener.Model, .. more]);

    /// <summary>Any page that needs nothing but the model: scripts open it by name.</summary>
    public static Answer Alone(StateStack s, IOpener from, ScreenName screen) => Screen<SceneLayerBase>(s, from, screen);

    /// <summary>A pop-up over the current screen. Its first arguments are the record for its answer and the camera.</summary>
    public static Answer Dialog<TScreen>(StateStack s, IOpener from, ScreenName screen, params List<object?> more) where TScreen : SceneLayerBase =>
        Open(s, from, screen, [from.Opener.Result, from.Opener.Camera, .. more]);

    private static Answer Open(StateStack s, IOpener from, ScreenName screen, object?[] argv)
    {
        Opening?.Invoke(screen.Name);
        return MenuStateDelegates.PushStateAddSceneLayerSequence(s, from.Opener, screen, argv);
    }
}
