using Client.Scripts;

namespace Client.Scenes.Menus;

internal static class MadeUpDetails
{
    private static List<ModelCard> Cards => [.. CardOrder.InPool((GameData.UnitTable?.Records ?? []).Select(unit => new ModelCard(unit, unit.Grade == 3 ? 1 : 0)))];

    [MadeUp("Menus_CardDetail")]
    private static void FromTheList(StateStack s, IOpener from) => Show(s, from, card => card.Grade == 3, organize: false);

    [MadeUp("Card detail in the editor")]
    private static void FromTheEditor(StateStack s, IOpener from) => Show(s, from, card => card.Grade == 3, organize: true);

    [MadeUp("Card detail not owned")]
    private static void NotOwned(StateStack s, IOpener from) => Show(s, from, card => !card.Possess && card.Grade > 0, organize: true);

    [MadeUp("Card detail alone")]
    private static void Alone(StateStack s, IOpener from) => MenuStateDelegates.PushStateShowCardDetail(s, from, Cards.First(card => card.Possess).Id);

    private static void Show(StateStack s, IOpener from, Func<ModelCard, bool> which, bool organize)
    {
        var (cards, kit) = (Cards, from.Opener.ItemKit!);
        var argv = new CardDetailArgv(from.Opener.Screens, from.Opener.Header, kit, from.Opener.Model!.Gestures);
        argv.Setup(
            cards, cards.Find(card => which(card)), false, false, organize, MaterialHelper.Costs(cards, kit.SpritePool), MaterialHelper.Returns(cards, kit.SpritePool),
            false, true, 0, -1, 0, 0, false, 0, 0, "", false, organize, organize ? [new DeckCardRecord(new ModelCard(cards.Find(card => which(card))!, false, true), kit.IllustKit)] : null);
        LayerMenuCardDetail.Open(s, from, argv);
    }
}
