using Client.Scenes.Menus;
using Plinth.Media.Middleware;

namespace Client.Scenes.Adventure;

/// <summary>Shows what a skip leaves out, and asks for confirmation.</summary>
public sealed class LayerAdventureSkipDialog : LayerMenuDialogBase
{
    /// <summary>The window's size and place by the length of the synopsis: none, below 4 lines, below 7, more.</summary>
    private static readonly (int Below, Vector2 Size, Vector2 Place)[] DialogWindowContextEachFormat =
        [(0, new(582, 260), new(0, -4)), (4, new(582, 545.6f), new(0, -4)), (7, new(582, 642), new(0, -2)), (int.MaxValue, new(582, 735.6f), new(0, -4.8f))];

    [Scene] public Label? SynopsisLabel;

    /// <param name="s">The stack that waits for the answer.</param>
    /// <param name="from">The story's viewer.</param>
    /// <param name="synopsis">A summary of what is left out.</param>
    /// <param name="isLast">No other section follows.</param>
    public static Answer Open(StateStack s, IOpener from, string synopsis, bool isLast) =>
        WayIn.Dialog<LayerAdventureSkipDialog>(s, from, new("Adventure_SkipDialog", "Adventure_ScenarioViewer"), synopsis, isLast);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        ShowPreset(argv.SafeGetElementAt(3) is true ? "ADVENTURE_SKIP_REST" : "ADVENTURE_SKIP_CONFIRM");
        var synopsis = argv.SafeGetElementAt(2) as string ?? "";
        SynopsisLabel?.Text = synopsis;
        SetFormat(synopsis == "" ? -1 : synopsis.Count(letter => letter == '\n'));
        Open();
    }

    public override void PlayClickedSE(DialogButtonId buttonId) =>
        SoundManager.PlayCommon(buttonId == DialogButtonId.Button2 && !IsClickedClose ? "decide_small" : "cancel");

    private void SetFormat(int breaks)
    {
        var (_, size, place) = DialogWindowContextEachFormat.First(format => breaks < format.Below);
        if (FrameTransform != null) (FrameTransform.SizeDelta, FrameTransform.LocalPosition) = (size, new(place, 0));
    }
}
