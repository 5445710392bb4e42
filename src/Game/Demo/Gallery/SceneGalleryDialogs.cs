using Client.DataModel.Tables;
using ButtonId = Sixfold.Game.Demo.Gallery.SceneGalleryDialogsButtonId;

namespace Sixfold.Game.Demo.Gallery;

public enum SceneGalleryDialogsButtonId { None, One, Two, Three, Cross, Large, Reset }

/// <summary>Asks in every available way. The answer appears below the buttons.</summary>
public sealed class SceneGalleryDialogs : SceneFrame<SceneModel>
{
    private static readonly Dictionary<SceneGalleryDialogsButtonId, Func<LayerNotice.Handle?>> Dialogs = new()
    {
        [ButtonId.One] = () => SystemUI.Dialog("NETWORK_DISCONNECT"),
        [ButtonId.Two] = () => SystemUI.Dialog("TITLE_DIALOG_CACHE_CLEAR"),
        [ButtonId.Three] = () => SystemUI.Dialog(
            "Three ways", "Lanterns hang over the first one,\nwater runs along the second,\nand the third is only a rumour.",
            DialogFormat.DefaultS, ["Lanterns@10", "Water@20", "Rumour@30"]),
        [ButtonId.Cross] = () => SystemUI.DialogWithNoticeLayer(SystemUI.NoticeLayer, OnlyCross, null, null),
        [ButtonId.Large] = () => SystemUI.Dialog("A long letter", Letter, DialogFormat.DefaultL, ["Fold it up"]),
    };

    private static readonly DialogPresetRecord OnlyCross =
        new() { Caption = "Only a cross", Descriptions = ["No buttons here. The cross in the corner answers 7."], BackId = -1, CloseId = 7 };

    private const string Letter =
        "Dear player,\n\nthis window is as high as it gets. Texts stand in its middle, break where they must, and become a little smaller when they are too long.\n\nIt opens with a spring and a sound, dims what lies below, and waits for you as long as you like. While it does, the scene below stands still, but lists, light and downloads go on.\n\nWhat is asked meanwhile waits its turn behind it.\n\nYours,\nthe notice layer";

    private readonly Clicked<SceneGalleryDialogsButtonId> _clicked = new();
    [Scene] private Label? _answerLabel;

    protected override void OnStart()
    {
        base.OnStart();
        _clicked.Take(ButtonId.Three);
        Fsm.Init(SqStateIdle);
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (Dialogs.TryGetValue(_clicked.Id, out var open))
        {
            SystemUI.Ask(s, open(), answer => _answerLabel!.Text = $"The answer was {answer}");
        }
        else if (_clicked.Id == ButtonId.Reset)
        {
            SystemUI.Dialog("Too late", "The game starts anew beneath this window.", DialogFormat.DefaultS, ["Oh"])?.SetModeless();
            SharedStateDelegates.PushStateSoftwareReset(s, ResetReason.BackToTitle);
        }

        _clicked.Clear();
        return StateStackResult.Yield;
    }
}
