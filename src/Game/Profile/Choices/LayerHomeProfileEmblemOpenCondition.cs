using Client.DataModel.Tables;
using Client.Scripts;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Copies of a card earn its emblem. Those that are still missing are grey. A tap shows the card.</summary>
public sealed class LayerHomeProfileEmblemOpenCondition : LayerMenuDialogBase
{
    [Scene] public EmblemFigure? SelectEmblem;
    [Scene] public Label? SelectUnitNumLabel;
    [Scene] public MenuCard[] OpenConditionMenuCards = [];
    private bool _reads;

    /// <summary>The dialog's layout is in the file of the emblem choice.</summary>
    public static Answer Open(StateStack s, IOpener from, OpenEmblemRecord condition) => WayIn.Dialog<LayerHomeProfileEmblemOpenCondition>(
        s, from, new("Home_ProfileEmblemOpenCondition", "Home_ProfileChangeEmblems"), condition, from.Opener.Model!.GetIllustKit());

    /// <param name="argv">Answer, camera, condition, where the card's picture is.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var (condition, kit) = ((OpenEmblemRecord)argv![2]!, argv[3] as IllustKit);
        var has = (int)(gv.Instance?.UserCardList?.Find(card => card.CardId == condition.CardId)?.Count ?? 0);
        TitleLabel?.Text = GameData.GetEmblemName(condition.EmblemId);
        SelectEmblem?.Show(condition.EmblemId);
        var text = has < condition.Count ? "HOME_PROFILE_EMBLEM_OPEN_CONDITION_NOT_ACHIEVED" : "HOME_PROFILE_EMBLEM_OPEN_CONDITION_ACHIEVED";
        SelectUnitNumLabel?.Text = GameData.GetLocalizedTextWithFormat(text, has, condition.Count);
        for (var i = 0; i < OpenConditionMenuCards.Length; i++)
        {
            var card = OpenConditionMenuCards[i];
            GameHelper.SetActive(card, i < condition.Count);
            if (i >= condition.Count) continue;
            card.Setup(condition.CardId, kit);
            card.SetGrayout(i >= has);
        }

        SetButton(GameData.GetLocalizedText("DIALOG_BUTTON_OK"));
        _reads = false;
        Open();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (!_reads) return base.StateIdle_(s);
        _reads = false;
        SoundManager.PlayCommon("select");
        MenuStateDelegates.PushStateShowCardDetail(s, this, OpenConditionMenuCards[0].Id);
        return StateStackResult.Yield;
    }

    [SceneCall] private void OnCard() => _reads = Interactable && ClickedId == DialogButtonId.None;
}
