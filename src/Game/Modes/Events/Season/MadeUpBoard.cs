namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>Each screen that opens over the board, on its own; the board below is as the account has left it.</summary>
internal static class MadeUpBoard
{
    [MadeUp("SeasonEvent_Progress")]
    private static void Progress(StateStack s, SceneLayerBase from, ModelSeasonEvent m) =>
        Over(from, board => LayerSeasonEventProgress.Open(board.Fsm, board));
    [MadeUp("SeasonEvent_UnitInformation")]
    private static void Card(StateStack s, SceneLayerBase from, ModelSeasonEvent m) =>
        Over(from, board => LayerSeasonEventUnitInformation.Open(board.Fsm, board, m.DeckInfoRecords[0].UnitId));
    [MadeUp("SeasonEvent_SpDice")]
    private static void Dice(StateStack s, SceneLayerBase from, ModelSeasonEvent m) =>
        Over(from, board => LayerSeasonEventSpDice.Open(board.Fsm, board));
    [MadeUp("SeasonEvent_NotEnoughDiceDialog")]
    private static void NoDie(StateStack s, SceneLayerBase from, ModelSeasonEvent m) =>
        Over(from, board => LayerSeasonEventNotEnoughDiceDialog.Open(board.Fsm, board));
    [MadeUp("SeasonEvent_FeverTime")]
    private static void Wheel(StateStack s, SceneLayerBase from, ModelSeasonEvent m) =>
        Over(from, board => LayerSeasonEventFeverTime.Open(board.Fsm, board));
    [MadeUp("SeasonEvent_FightDialog")]
    private static void Fight(StateStack s, SceneLayerBase from, ModelSeasonEvent m) =>
        Over(from, board => LayerSeasonEventFightDialog.Open(
            board.Fsm, board, GameData.SeasonEventFightTable!.Records.Find(fight => fight.SeasonEventId == m.EventId)!));

    [MadeUp("SeasonEvent_FightDialog boss")]
    private static void Boss(StateStack s, SceneLayerBase from, ModelSeasonEvent m) =>
        Over(from, board => LayerSeasonEventFightDialog.Open(board.Fsm, board, m.BossRecord!));
    [MadeUp("SeasonEvent_Story")]
    private static void Stories(StateStack s, SceneLayerBase from, ModelSeasonEvent m) =>
        Over(from, board => LayerEventStory.Open(board.Fsm, board));
    [MadeUp("SeasonEvent_Information")]
    private static void Pages(StateStack s, SceneLayerBase from, ModelSeasonEvent m) =>
        Over(from, board => LayerSeasonEventInformationWebViewDialog.Open(board.Fsm, board, m.EventId));
    [MadeUp("SeasonEvent_Tips")]
    private static void Tips(StateStack s, SceneLayerBase from, ModelSeasonEvent m) =>
        Over(from, board => LayerSeasonEventTips.Open(board.Fsm, board, TipsStepId.FeverTime));

    private static void Over(SceneLayerBase from, Action<LayerSeasonEventTop> open)
    {
        // The tips for newcomers would be in the way.
        GameData.SetSeasonEventTipsStepFlag((int)(TipsStepFlag.Prologue | TipsStepFlag.FirstNormalDice | TipsStepFlag.SpecialDice | TipsStepFlag.FeverTime));
        if (from is LayerSeasonEventTips) from.PullLayer();
        open(World.Find<LayerSeasonEventTop>()!);
    }
}
