namespace Client.Scenes.Menus;

internal static class MadeUpSupplies
{
    [MadeUp("Menus_FightBGDetail")] private static void Ground(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, GameData.FightBgTable!.Records[^1].Id);
    [MadeUp("Menus_SupplyDetail")] private static void Sleeve(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, GameData.SleeveTable!.Records[^1].Id);
    [MadeUp("Supply detail of a fighter")] private static void Fighter(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, GameData.FightSkinTable!.Records[0].Id);

    private static void Show(StateStack s, SceneLayerBase from, ModelMenuBase m, long id) => MenuStateDelegates.PushStateItemDetailCommonDisplay(s, from, m, id, false);
}
