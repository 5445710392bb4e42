namespace Client.Scenes.Menus;

/// <summary>What a screen gets from whoever opens it, and hands on to those that it opens itself.</summary>
/// <param name="Layer">The screen below the one that opens.</param>
/// <param name="Screens">Where the scene keeps its screens.</param>
/// <param name="Result">Where a dialog writes its answer.</param>
/// <param name="Camera">Draws all of them.</param>
/// <param name="Model">The scene's. The title and the lessons open dialogs without one.</param>
public sealed record Opener(SceneLayerBase Layer, SceneLayerMap Screens, ResultMenuDialog Result, Camera? Camera, ModelMenuBase? Model) : IOpener
{
    public UIMenuHeader? Header => Model?.MenuHeader;
    /// <summary>Where pictures of things come from.</summary>
    public ItemKit? ItemKit => Model?.GetItemKit();

    Opener IOpener.Opener => this;
}

/// <summary>Scenes, screens and dialogs: each can open others.</summary>
public interface IOpener
{
    Opener Opener { get; }
    /// <summary>What lies over it now was led to by a screen that opens again afterwards: nobody sees this one in between.</summary>
    bool OpensAgain => false;
}

/// <summary>A screen's name, and the layout that it lies in if that is called otherwise.</summary>
public readonly record struct ScreenName(string Name, string Layout)
{
    public string Bundle => "scenes/" + Layout[..Layout.IndexOf('_')].ToLowerInvariant();

    public static implicit operator ScreenName(string name) => new(name, name);
}

/// <summary>
/// Opens screens. Only a screen's own Open calls this: it stands beside the Initialize that reads the arguments, so nobody else has to know their order.
/// The caller sleeps until the screen has closed; from then on the answer tells what was said.
/// </summary>
public static class WayIn
{
    /// <summary>Told the name of each screen that opens: scripts count them.</summary>
    internal static Action<string>? Opening { get; set; }

    /// <summary>A page of a menu. Its first argument is the model.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="screen">What opens.</param>
    /// <param name="more">The other arguments. Not an array: a list of cards, handed in alone, would be taken apart into one argument a card.</param>
    public static Answer Screen<TScreen>(StateStack s, IOpener from, ScreenName screen, params List<object?> more) where TScreen : SceneLayerBase =>
        Open(s, from, screen, [from.Opener.Model, .. more]);

    /// <summary>A page that needs the model alone, whatever it is: scripts name it.</summary>
    public static Answer Alone(StateStack s, IOpener from, ScreenName screen) => Screen<SceneLayerBase>(s, from, screen);

    /// <summary>A pop-up over what is there. Its first arguments are the record for its answer and the camera.</summary>
    public static Answer Dialog<TScreen>(StateStack s, IOpener from, ScreenName screen, params List<object?> more) where TScreen : SceneLayerBase =>
        Open(s, from, screen, [from.Opener.Result, from.Opener.Camera, .. more]);

    private static Answer Open(StateStack s, IOpener from, ScreenName screen, object?[] argv)
    {
        Opening?.Invoke(screen.Name);
        return MenuStateDelegates.PushStateAddSceneLayerSequence(s, from.Opener, screen, argv);
    }
}
