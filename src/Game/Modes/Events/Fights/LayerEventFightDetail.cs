using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerEventFightDetailButtonId;

namespace Client.Scenes.Menus;

public enum LayerEventFightDetailButtonId
{
    None, NormalFight, QuickFight, QuickEffectSkip, Mission0, Mission1, Mission2, Drop0, Drop1, Drop2, Drop3, Close,
}

/// <summary>One fight of an event: its three stars, what drops, and two ways to fight. Quick fights are in the file QuickFight.</summary>
public partial class LayerEventFightDetail : LayerMenuButtonsDialog<LayerEventFightDetailButtonId>
{
    /// <summary>The opponent is shown here if it isn't always the event's own fighter.</summary>
    [Scene] private Image? _difficultyImage, _opponent;
    [Scene] private Label? _opponentName;
    [Scene] private Image[] _ticketImages = [];
    [Scene] private Atlas? _difficultyAtlas, _skinAtlas;
    [Scene] private Label? _leftLabel, _rulesLabel, _normalFightCost, _quickFightCost, _quickFightLockLabel;
    [Scene] private SceneObject? _quickFightLock;
    [Scene] private Label[] _missionDetailsList = [], _achievementItemCountList = [], _dropCounts = [];
    [Scene] private SceneObject[] _achievementIconList = [], _dropRoots = [];
    [Scene] private UIItemThumbnail[] _achievementItemIconList = [], _dropItems = [];

    private ModelEvent _model = null!;
    private EventFightData _fight = null!;

    public static Answer Open(StateStack s, IOpener from, EventFightData fight)
    {
        var model = (ModelEvent)from.Opener.Model!;
        return WayIn.Dialog<LayerEventFightDetail>(s, from, model.Screens.Fight, model, fight);
    }

    /// <param name="argv">Answer, camera, the event's model, the fight.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        (_model, _fight) = ((ModelEvent)argv![2]!, (EventFightData)argv[3]!);
        CloseId = DialogButtonId.Button10;
        Show();
        Open();
    }

    private void Show()
    {
        GameHelper.SetActive(_quickFightEffect, false);
        TitleLabel?.Text = _fight.FightLevel;
        _rulesLabel?.Text = _fight.Rules;
        _opponent?.Sprite = _skinAtlas?.Get(GameData.FightSkinIdToSkinAssetName(GameData.CharacterIdToFightSkinId(_fight.CharacterId)));
        _opponentName?.Text = GameData.CharacterIdToCharacterName(_fight.CharacterId);
        _difficultyImage?.Sprite = _difficultyAtlas?.Get(GameData.CharacterFightGradeDifficultyAssetName(_fight.Difficulty));
        foreach (var image in _ticketImages) image.Sprite = GameData.ItemIdToSprite(_fight.ChallengeItemId, true);
        for (var i = 0; i < _missionDetailsList.Length; i++)
        {
            var mission = GameData.MissionTable?[_fight.MissionId.ElementAtOrDefault(i)];
            _missionDetailsList[i].Text = mission == null ? "" : GameData.GetMissionCondition(mission.Id);
            GameHelper.SetActive(_achievementIconList[i], _fight.IsAchievementList.ElementAtOrDefault(i));
            Show(_achievementItemIconList[i], _achievementItemCountList[i], mission?.ItemId ?? 0, mission?.Count ?? 0);
        }

        for (var i = 0; i < _dropRoots.Length; i++)
        {
            GameHelper.SetActive(_dropRoots[i], i < _fight.Dropitems.Length);
            if (i < _fight.Dropitems.Length) Show(_dropItems[i], _dropCounts[i], _fight.Dropitems[i].Id, _fight.Dropitems[i].Count);
        }

        _leftLabel?.Text = _fight.FightsLeft is { } left ? GameData.GetLocalizedText("EVENT_FIGHTS_LEFT", left) : "";
        _normalFightCost?.Text = $"−{_fight.ChallengeItemConsumption}";
        _quickFightCost?.Text = GameData.GetLocalizedText("FIGHTERS_COST_EACH", $"−{_fight.ChallengeItemConsumption}");
        GameHelper.SetActive(_quickFightLock, _fight.QuickFightLockCondition != null);
        _quickFightLockLabel?.Text = _fight.QuickFightLockCondition ?? "";
    }

    private void Show(UIItemThumbnail view, Label count, long id, long number)
    {
        GameHelper.SetActive(view, id != 0);
        if (id != 0) view.Setup(id, _model.GetItemKit());
        count.Text = number > 1 ? $"{number:N0}" : "";
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        var button = Clicked.Id;
        switch (button)
        {
            case ButtonId.NormalFight or ButtonId.QuickFight when _model.GetTicketCount < _fight.ChallengeItemConsumption:
                SoundManager.PlayCommon("decide_small");
                s.Push(StateMissingItemDialog_(s));
                break;
            case ButtonId.NormalFight: MenuStateDelegates.PushStateFight(s, this, _fight.Parcel); break;
            case ButtonId.QuickFight when _fight.QuickFightLockCondition == null:
                SoundManager.PlayCommon("select");
                s.Push(StateQuickFightCountIdle_(s));
                break;
            case >= ButtonId.Mission0 and <= ButtonId.Mission2:
                PushStateItemDetailDialog_(s, GameData.MissionTable?[_fight.MissionId.ElementAtOrDefault(button - ButtonId.Mission0)]?.ItemId ?? 0);
                break;
            case >= ButtonId.Drop0 and <= ButtonId.Drop3:
                PushStateItemDetailDialog_(s, _fight.Dropitems.ElementAtOrDefault(button - ButtonId.Drop0).Id);
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private void PushStateItemDetailDialog_(StateStack s, long id)
    {
        if (id != 0) MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, id, isBlackFrame: false);
    }

    /// <summary>Not enough tickets. Fighters drop them, so the player can go there.</summary>
    private IEnumerator StateMissingItemDialog_(StateStack s)
    {
        var answer = MenuStateDelegates.PushStateShowDialog(
            s, this, "EVENT_NO_TICKETS", [GameData.GetItemName(Server.Common.gv.ItemType.Item, _fight.ChallengeItemId), _fight.ChallengeItemConsumption]);
        yield return null;
        if (answer.Button == DialogButtonId.Button2) Leave(s, EventExit.FightMissingItem);
    }

    private void Leave(StateStack s, EventExit exit)
    {
        _model.Exit = exit;
        Close(s);
    }
}
