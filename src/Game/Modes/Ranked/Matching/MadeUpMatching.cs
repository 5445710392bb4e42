namespace Client.Scenes.Menus;

internal static class MadeUpMatching
{
    [MadeUp("FightReception_AutoMatch")]
    private static void Search(StateStack s, IOpener from, ModelMenuBase m)
    {
        GameData.SetSelectedFightMode(FightMode.RankMatching);
        LayerFightReceptionAutoMatch.Open(s, from, (int)(Server.Common.gv.Instance!.UserDeckList!.FirstOrDefault()?.DeckId ?? 0));
    }
}
