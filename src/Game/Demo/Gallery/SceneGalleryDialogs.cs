using Client.DataModel.Tables;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>Asks in each way there is. What was answered stands below the buttons.</summary>
public sealed class SceneGalleryDialogs : SceneFrame<SceneModel>
{
    private static readonly Dictionary<string, Func<LayerNotice.Handle?>> Dialogs = new()
    {
        ["One"] = () => SystemUI.Dialog("NETWORK_DISCONNECT"),
        ["Two"] = () => SystemUI.Dialog("TITLE_DIALOG_CACHE_CLEAR"),
        ["Three"] = () => SystemUI.Dialog("Three ways", "Lanterns hang over the first one,\nwater runs along the second,\nand the third is only a rumour.", DialogFormat.DefaultS, ["Lanterns@10", "Water@20", "Rumour@30"]),
        ["Cross"] = () => SystemUI.DialogWithNoticeLayer(SystemUI.NoticeLayer, OnlyCross, null, null),
        ["Large"] = () => SystemUI.Dialog("A long letter", Letter, DialogFormat.DefaultL, ["Fold it up"]),
    };

    private static readonly DialogPresetRecord OnlyCross = new() { Caption = "Only a cross", Descriptions = ["No buttons here. The cross in the corner answers 7."], BackId = -1, CloseId = 7 };

    private const string Letter = "Dear player,\n\nthis window is as high as it gets. Texts stand in its middle, break where they must, and become a little smaller when they are too long.\n\nIt opens with a spring and a sound, dims what lies below, and waits for you as long as you like. While it does, the scene below stands still, but lists, light and downloads go on.\n\nWhat is asked meanwhile waits its turn behind it.\n\nYours,\nthe notice layer";

    [Scene] private Label? _answerLabel;
    private string _clicked = "Three";

    protected override void OnStart()
    {
        base.OnStart();
        Fsm.Init(SqStateIdle);
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked = name;

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (Dialogs.TryGetValue(_clicked, out var ask))
        {
            s.Push(SqStateAsk);
            s.Extra = ask();
        }
        else if (_clicked == "Reset")
        {
            SystemUI.Dialog("Too late", "The game starts anew beneath this window.", DialogFormat.DefaultS, ["Oh"])?.SetModeless();
            SharedStateDelegates.PushStateSoftwareReset(s, ResetReason.BackToTitle);
        }

        _clicked = "";
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateAsk(StateStack s)
    {
        if (s.Extra is LayerNotice.Handle { Closed: false }) return StateStackResult.Yield;
        _answerLabel!.Text = s.Extra is LayerNotice.Handle asked ? $"The answer was {asked.CloseReasonId}" : "There is no such dialog";
        s.Pull();
        return StateStackResult.Yield;
    }
}
