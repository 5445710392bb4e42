namespace Client.Scenes.Menus;

/// <summary>The common question in each of its forms.</summary>
internal static class MadeUpDialogs
{
    private const string Long =
        "Dear player,\n\nthe lamps along the harbour were lit in the wrong order last night, and now every boat believes that it has arrived.\n\nSomebody has to row out and tell them. It needn't be you, but you are reading this.";

    [MadeUp("Dialog one")]
    private static void One(StateStack s, IOpener from) =>
        LayerMenuDialog.Open(s, from, new() { Title = "It rains upwards", Body = "Please hold on to your hat.", Buttons = ["I do"] });

    [MadeUp("Dialog two")]
    private static void Two(StateStack s, IOpener from) => MenuStateDelegates.PushStateShowDialog(s, from, "GALLERY_THROW_AWAY", ["The sleepy whistle"]);

    [MadeUp("Dialog three")]
    private static void Three(StateStack s, IOpener from) =>
        LayerMenuDialog.Open(s, from, new()
        {
            Title = "Three ways home",
            Body = Long,
            Format = DialogFormat.DefaultM,
            BackKey = DialogButtonId.Button1,
            Buttons = ["Stay here", "By lantern", "By water@7"],
        });

    [MadeUp("Dialog dark")]
    private static void Dark(StateStack s, IOpener from) =>
        LayerMenuDialog.Open(s, from, new()
        {
            Title = "A letter from the harbour",
            Body = Long,
            Format = DialogFormat.DefaultL,
            Cross = DialogButtonId.Button3,
            Buttons = ["Burn it", "Answer"],
        }, isBlack: true);

    [MadeUp("Menus_RecoverStamina")]
    private static void Refill(StateStack s, IOpener from) => LayerMenuRecoverStamina.Open(s, from, isShort: true);

    /// <summary>The caller continues at once.</summary>
    [MadeUp("Nothing to ask")]
    private static void NoPreset(StateStack s, IOpener from) => MenuStateDelegates.PushStateShowDialog(s, from, "NOT_WRITTEN_YET");

    [MadeUp("Nothing to open")]
    private static void NoScreen(StateStack s, IOpener from) => WayIn.Alone(s, from, "Menus_NotDrawnYet");
}

/// <summary>Items, numbers, names and the manual.</summary>
internal static class MadeUpPopUps
{
    private static readonly long[] Things = [.. (GameData.ItemTable?.Records ?? []).Select(item => item.Id)];

    [MadeUp("Items one")]
    private static void One(StateStack s, IOpener from) => Show(s, from, "From the otter", "He says it is yours anyway.", 1);

    [MadeUp("Items a card")]
    private static void Card(StateStack s, IOpener from) => LayerMenuItemDialog.Open(
        s, from, [new(new ModelItem(GameData.UnitTable!.Records.First(unit => unit.Grade == MenuDefines.MaxGrade).Id, 1))],
        Thanks("It was under the lamp", "Somebody has folded it for you."));

    [MadeUp("Items a title")]
    private static void Title(StateStack s, IOpener from) =>
        LayerMenuItemDialog.Open(
            s, from, [new(new ModelItem(GameData.TitleNameTable!.Records[^1].Id, 1))], Thanks("Done and paid", "It is in your bag already."));

    [MadeUp("Items some")]
    private static void Some(StateStack s, IOpener from) => Show(s, from, "Four years of letters", "They were under the tram seat.", 4);

    [MadeUp("Items many")]
    private static void Many(StateStack s, IOpener from) => Show(s, from, "Everything at once", "", 20);

    [MadeUp("Items dark")]
    private static void Dark(StateStack s, IOpener from) =>
        Show(
            s, from, "What the tide has left on the steps this morning", "Nobody has asked for any of it yet, and the gulls have begun to look.",
            3, isBlack: true);

    [MadeUp("Menus_ShopTournamentEntryDialog")]
    private static void Entry(StateStack s, IOpener from) => LayerMenuShopTournamentEntryDialog.Open(
        s, from, [new(new ModelItem(520000101, 2))],
        new() { Title = "Three wins, one prize", Body = "This is what a seat costs.", BackKey = DialogButtonId.Button1, Buttons = ["Not today", "Sit down"] });

    [MadeUp("Menus_ItemDetail")]
    private static void Detail(StateStack s, IOpener from) => MenuStateDelegates.PushStateItemDetailCommonDisplay(s, from, Things[0], isBlackFrame: false);

    [MadeUp("Detail dark")]
    private static void DetailDark(StateStack s, IOpener from) => MenuStateDelegates.PushStateItemDetailCommonDisplay(s, from, Things[2], isBlackFrame: true);

    [MadeUp("Menus_CountDialog")]
    private static void Count(StateStack s, IOpener from) => LayerMenuCountDialog.Open(
        s, from, new(8, 3, 4, Things[0], (int)GameData.ItemObjectIdToItemType(Things[0]), GameData.ItemIdToSprite(Things[1], true), true),
        new() { Title = "How many cups of tea?", BackKey = DialogButtonId.Button1, Buttons = ["Later", "Buy for {0}"] });

    [MadeUp("Menus_InputDialog")]
    private static void Write(StateStack s, IOpener from) =>
        LayerMenuInputDialog.Open(s, from, new()
        {
            TitleText = "What is this deck called?",
            BodyText = "It will be asked for by name.",
            SubText = "Emoji stay outside.",
            DefaultInputText = "Foxes, mostly",
            CharacterLimit = 24,
        });

    [MadeUp("Manual")]
    private static void Manual(StateStack s, IOpener from) => LayerMenuHelpDialog.Open(s, from);

    [MadeUp("Manual at cards")]
    private static void ManualAtCards(StateStack s, IOpener from) => LayerMenuHelpDialog.Open(s, from, new(1204));

    private static void Show(StateStack s, IOpener from, string title, string body, int count, bool isBlack = false) =>
        LayerMenuItemDialog.Open(
            s, from, [.. Things.Take(count).Select((id, i) => new ItemDialogRecord(new ModelItem(id, 3 + i * 250)))], Thanks(title, body), isBlack);

    private static DialogTexts Thanks(string title, string body) =>
        new() { Title = title, Body = body, BackKey = DialogButtonId.Button1, Buttons = ["Thank you"] };
}
