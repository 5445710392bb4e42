using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>Openings without a purchase, one for each kind of light.</summary>
internal static class MadeUpPacks
{
    [MadeUp("Packs plain")]
    private static void Plain(StateStack s, IOpener from, ModelMenuBase m) => Open(s, from, 1, 2, 1, 1, 2, 1, 1);

    [MadeUp("Packs blue")]
    private static void Blue(StateStack s, IOpener from, ModelMenuBase m) => Open(s, from, 1, 1, 3, 1, 2, 1, 3);

    [MadeUp("Packs golden")]
    private static void Golden(StateStack s, IOpener from, ModelMenuBase m) => Open(s, from, 1, 4, 1, 3, 1, 2, 1);

    [MadeUp("Packs ten")]
    private static void Ten(StateStack s, IOpener from, ModelMenuBase m) => Open(s, from, 10, 3, 1, 2, 1, 1, 2);

    /// <summary>Two golden prints: they turn as plain ones, and then fold over.</summary>
    [MadeUp("Packs special")]
    private static void Special(StateStack s, IOpener from, ModelMenuBase m) =>
        MenuStateDelegates.PushStateStagingOpenPackSequence(s, from, 1, [.. Cards(1, 1, 2, 1, 1), .. Cards(1, isSp: true, 2, 3)]);

    [MadeUp("Packs result")]
    private static void Result(StateStack s, IOpener from, ModelMenuBase m) =>
        MenuStateDelegates.PushStateShowResultOpenPack(s, from, Cards(2, 4, 1, 3, 1, 2, 1));

    private static void Open(StateStack s, IOpener from, int packs, params int[] rarities) =>
        MenuStateDelegates.PushStateStagingOpenPackSequence(s, from, packs, Cards(packs, rarities));

    private static ModelDischargeCard[] Cards(int packs, params int[] rarities) => Cards(packs, isSp: false, rarities);

    private static ModelDischargeCard[] Cards(int packs, bool isSp, params int[] rarities)
    {
        UnitRecord[] all = [.. (GameData.UnitTable?.Records ?? []).Where(unit => unit.IsShowList && unit.IsSp == isSp)];
        return [.. Enumerable.Range(0, packs * rarities.Length).Select(i =>
        {
            UnitRecord[] fitting = [.. all.Where(unit => unit.Rarity == rarities[i % rarities.Length])];
            var card = new ModelDischargeCard(fitting[i * 7 % fitting.Length].Id, isMaterial: i % 5 == 4);
            card.ModelCard.SetIsNew(i % 3 == 0);
            return card;
        })];
    }
}
