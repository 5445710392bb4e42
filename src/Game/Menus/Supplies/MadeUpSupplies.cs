namespace Client.Scenes.Menus;

internal static class MadeUpSupplies
{
    [MadeUp("Menus_FightBGDetail")] private static void Ground(StateStack s, IOpener from) => Show(s, from, GameData.FightBgTable!.Records[^1].Id);
    [MadeUp("Menus_SupplyDetail")] private static void Sleeve(StateStack s, IOpener from) => Show(s, from, GameData.SleeveTable!.Records[^1].Id);
    [MadeUp("Supply detail of a fighter")] private static void Fighter(StateStack s, IOpener from) => Show(s, from, GameData.FightSkinTable!.Records[0].Id);

    private static void Show(StateStack s, IOpener from, long id) => MenuStateDelegates.PushStateItemDetailCommonDisplay(s, from, id, isBlackFrame: false);
}
