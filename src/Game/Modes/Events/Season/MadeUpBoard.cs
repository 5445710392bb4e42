namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>What opens over the board, each alone: the board lies below, as the account has left it.</summary>
internal static class MadeUpBoard
{
    [MadeUp("SeasonEvent_Progress")] private static void Progress(StateStack s, SceneLayerBase from, ModelSeasonEvent m) => Open(from, m, "SeasonEvent_Progress");
    [MadeUp("SeasonEvent_UnitInformation")] private static void Card(StateStack s, SceneLayerBase from, ModelSeasonEvent m) => Open(from, m, "SeasonEvent_UnitInformation", m.DeckInfoRecords[0].UnitId);
    [MadeUp("SeasonEvent_SpDice")] private static void Dice(StateStack s, SceneLayerBase from, ModelSeasonEvent m) => Open(from, m, "SeasonEvent_SpDice");
    [MadeUp("SeasonEvent_NotEnoughDiceDialog")] private static void NoDie(StateStack s, SceneLayerBase from, ModelSeasonEvent m) => Open(from, m, "SeasonEvent_NotEnoughDiceDialog");
    [MadeUp("SeasonEvent_FeverTime")] private static void Wheel(StateStack s, SceneLayerBase from, ModelSeasonEvent m) => Open(from, m, "SeasonEvent_FeverTime");
    [MadeUp("SeasonEvent_FightDialog")] private static void Fight(StateStack s, SceneLayerBase from, ModelSeasonEvent m) => Open(from, m, "SeasonEvent_FightDialog", GameData.SeasonEventFightTable?.Records.Find(fight => fight.SeasonEventId == m.EventId));
    [MadeUp("SeasonEvent_FightDialog boss")] private static void Boss(StateStack s, SceneLayerBase from, ModelSeasonEvent m) => Open(from, m, "SeasonEvent_FightDialog", m.BossRecord);
    [MadeUp("SeasonEvent_Story")] private static void Stories(StateStack s, SceneLayerBase from, ModelSeasonEvent m) => Open(from, m, "SeasonEvent_Story");
    [MadeUp("SeasonEvent_Information")] private static void Pages(StateStack s, SceneLayerBase from, ModelSeasonEvent m) => Open(from, m, "SeasonEvent_Information");
    [MadeUp("SeasonEvent_Tips")] private static void Tips(StateStack s, SceneLayerBase from, ModelSeasonEvent m) => Open(from, m, "SeasonEvent_Tips", TipsStepId.FeverTime);

    private static void Open(SceneLayerBase from, ModelSeasonEvent m, string screen, object? about = null)
    {
        // Whoever comes for the first time is told what this is: not now.
        GameData.SetSeasonEventTipsStepFlag((int)(TipsStepFlag.Prologue | TipsStepFlag.FirstNormalDice | TipsStepFlag.SpecialDice | TipsStepFlag.FeverTime));
        if (from is LayerSeasonEventTips) from.PullLayer();
        var board = World.Find<LayerSeasonEventTop>()!;
        MenuStateDelegates.PushStateAddSceneLayerSequence(board.Fsm, board, m.LoadedLayerMap, m.Screens.Bundle, screen, true, true, m.ResultDialog, m.UICamera, m, about);
    }
}
