namespace Plinth.Process;

/// <summary>How a screen opens another one above itself.</summary>
public partial class SceneLayerBase
{
    /// <summary>The first argument that an opened screen gets.</summary>
    protected virtual SceneModel? OwnModel => null;

    /// <summary>
    /// Loads a screen from the bundle that its name begins with, and opens it: "Lobby_Desk" comes from "scenes/lobby".
    /// This layer sleeps meanwhile; when the screen has closed, the state goes on where it was.
    /// </summary>
    /// <param name="s">The state that opens it.</param>
    /// <param name="screen">The name of its layout.</param>
    /// <param name="setUp">Gives it what it shows, while it can't be seen yet.</param>
    /// <param name="more">What its <see cref="Initialize"/> wants after the model: only the screen's own Open passes it.</param>
    protected internal void Open<TLayer>(StateStack s, string screen, Action<TLayer>? setUp = null, object?[]? more = null) where TLayer : SceneLayerBase =>
        SharedStateDelegates.PushStateLoadUnseenScreen(s, BundleOf(screen), screen, layer =>
        {
            if (layer is TLayer wanted)
            {
                Open(wanted, setUp, more);
                return;
            }

            Log.Error($"The screen '{screen}' is a {layer!.GetType().Name}, not a {typeof(TLayer).Name}");
            SceneHelper.UnloadSceneWithName(screen);
        });

    /// <summary>Opens a screen that is already loaded.</summary>
    protected internal void Open<TLayer>(TLayer layer, Action<TLayer>? setUp = null, object?[]? more = null) where TLayer : SceneLayerBase
    {
        layer.Initialize([OwnModel, .. more ?? []]);
        setUp?.Invoke(layer);
        GameHelper.SetActive(layer, true);
        PushLayer(layer);
    }

    /// <summary>The title's screens come with the program: they are shown before anything is downloaded.</summary>
    private static string? BundleOf(string screen) =>
        screen.StartsWith("Title_", StringComparison.Ordinal) ? null : "scenes/" + screen.Split('_')[0].ToLowerInvariant();
}
