namespace Client.Scenes.Menus;

internal static class MadeUpDetails
{
    private static List<ModelCard> Cards =>
        [.. CardOrder.InPool((GameData.UnitTable?.Records ?? []).Select(unit => new ModelCard(unit, unit.Grade == 3 ? 1 : 0)))];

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
        var cards = Cards;
        var shown = cards.First(which);
        LayerMenuCardDetail.Open(s, from, new(from.Opener.Screens, from.Opener.Header, from.Opener.ItemKit)
        {
            Gestures = from.Opener.Model!.Gestures,
            ModelCards = cards,
            SelectedCardId = shown.Id,
            IsCommon = false,
            IsSingle = false,
            IsShowTrigger = organize,
            IsOrganize = organize,
            DeckCards = organize ? new() { [shown.Id] = shown.Count } : [],
        });
    }
}
