using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Nexa;
using Server.Common;

namespace Client.Scenes.FightResult;

/// <summary>After a loss: the same fight again, with its price.</summary>
public sealed partial class LayerFightResultTop
{
    [Scene] private Label? _retryCostLabel;

    /// <summary>Stamina that another try costs.</summary>
    public int StaminaConsumption { get; private set; }

    /// <summary>The fighter's grade that was fought: the only one with this deck and these missions.</summary>
    private CharacterFightDeckRecord? Quest =>
        GameData.CharacterFightDeckTable?.Records.Find(row => row.DeckId == Settings.P2!.DeckId
            && row.MissionId.SequenceEqual(Settings.Missions.Select(mission => mission.Id)));

    /// <summary>
    /// Waits for one of the buttons. "Again" is offered only after a loss, and so are the lessons, if any
    /// are left. A player who changes their mind sees all the buttons again.
    /// </summary>
    private IEnumerator CoOfferAgain(StateStack s, int price, params FightResultButtonId[] ways)
    {
        StaminaConsumption = price;
        _retryCostLabel?.Text = $"{price}";
        if (!Record.isWin && price > 0) ways = [.. ways, FightResultButtonId.LoseRetry];
        if (!Record.isWin && gv.Instance?.TrainingCountNotCleared > 0 && TutorialConditions.IsSceneOpend(TutorialScene.TrainingFight))
            ways = [.. ways, FightResultButtonId.Lessons];
        do
        {
            yield return CoWaitForButton(s, ways);
            if (Model!.ClickedId != FightResultButtonId.LoseRetry) yield break;
            s.Push(StateLoseRetryConfirm_(s));
            yield return null;
        }
        while (true);
    }

    private IEnumerator StateLoseRetryConfirm_(StateStack s)
    {
        var answer = LayerFightResultLoseRetryConfirmDialog.Open(s, this, StaminaConsumption);
        yield return null;
        if (answer.Button != DialogButtonId.Button1) yield break;

        if (Type != FightType.Story && MenuStateDelegates.PushStateSeasonChange(s)) yield return null;
        if (StaminaHelper.GetStamina() < StaminaConsumption)
        {
            MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, isShowStaminaShortageLabel: true);
            yield return null;
            if (StaminaHelper.GetStamina() < StaminaConsumption) yield break;
        }

        var story = Type == FightType.Story ? ModelAdventure.MainStoryData : null;
        if (story?.MainStoryDataRecord == null && Quest == null) yield break;
        gv.Instance?.ModifyDisplayShp();
        var deck = story is { IsFixedDeck: true } ? story.FixedDeckId : Settings.P1!.DeckId;
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestStartFightApi(level, Type, story?.StoryId ?? Quest!.Id, deck));
        var error = (ErrorCode)s.Error;
        ComputerFight.Explain(s, this, error);
        if (error != 0 || GameData.Answer<StartFightResponse>()?.FightSessionId is not { } session) yield break;
        var again = story != null ? CreateStoryFightSettingData(session) : CreateCharacterFightSettingData(session);
        ModelFight.SetSettingData(again);
        FightUtil.SaveSettings(again, SaveDataFormat.Encrypted);
        MenuStateDelegates.PushStateTransition(s, "Fight");
        yield return null;
    }

    private static SettingData CreateStoryFightSettingData(string session)
    {
        ModelAdventure.SetInterruptedData();
        var settings = ModelAdventure.CreateMainFightSettingData();
        settings.P1!.SessionId = session;
        return settings;
    }

    /// <summary>The setup of the next try, with the same two decks. Missions achieved in the lost fight count.</summary>
    private SettingData CreateCharacterFightSettingData(string session)
    {
        var (old, quest) = (Settings, Quest!);
        var settings = new SettingData
        {
            FightType = FightType.Character,
            IsSinglePlayer = true,
            Missions = [.. old.Missions.Select((mission, i) => new SettingData.Mission
            {
                Id = mission.Id,
                Cleared = mission.Cleared || Answer.IsMissionCleared.ElementAtOrDefault(i),
            })],
            Level = Friend?.BondsLevel ?? old.Level,
            Point = Friend?.BondsPoint ?? old.Point,
            AutoMode = GameData.AutoMode,
        };
        var (own, enemy) = (settings.P1!, settings.P2!);
        foreach (var side in settings.Players) (side.RandSeed, side.ShouldShuffle) = (SettingData.Player.NewSeed(), true);
        (own.ShouldShowHand, own.SessionId) = (true, session);
        own.Setup(gv.GetDeckAtDeckId(old.P1!.DeckId)!);
        enemy.Setup(old.P2!.DeckId, overrideUserName: false);
        (enemy.UserName, enemy.UserId, enemy.IsCpu, enemy.SleeveId, enemy.ClanId, enemy.SkinId) =
            (old.P2.UserName, old.P2.UserId, true, 0, old.P2.ClanId, old.P2.SkinId);
        settings.SetRule(quest.FightRule, quest.PowerAdjust);
        return settings;
    }
}
