namespace Client.Scenes.Menus;

/// <summary>The common question in each of its forms.</summary>
internal static class MadeUpDialogs
{
    private const string Long = "Dear player,\n\nthe lamps along the harbour were lit in the wrong order last night, and now every boat believes that it has arrived.\n\nSomebody has to row out and tell them. It needn't be you, but you are reading this.";

    [MadeUp("Dialog one")]
    private static void One(StateStack s, SceneLayerBase from, ModelMenuBase m) =>
        MenuStateDelegates.PushStateShowDialog(s, from, m, "It rains upwards", "Please hold on to your hat.", DialogFormat.DefaultS, DialogButtonId.None, DialogButtonId.None, "I do");

    [MadeUp("Dialog two")]
    private static void Two(StateStack s, SceneLayerBase from, ModelMenuBase m) =>
        MenuStateDelegates.PushStateShowDialog(s, from, m, "GALLERY_THROW_AWAY", ["The sleepy whistle"]);

    [MadeUp("Dialog three")]
    private static void Three(StateStack s, SceneLayerBase from, ModelMenuBase m) =>
        MenuStateDelegates.PushStateShowDialog(s, from, m, "Three ways home", Long, DialogFormat.DefaultM, DialogButtonId.Button1, DialogButtonId.None, "Stay here", "By lantern", "By water@7");

    [MadeUp("Dialog dark")]
    private static void Dark(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowDialog(
        s, from, m.LoadedLayerMap, m.ResultDialog, m.UICamera, "A letter from the harbour", Long, DialogFormat.DefaultL, DialogButtonId.None, DialogButtonId.Button3, true, false, "Burn it", "Answer");

    [MadeUp("Menus_RecoverStamina")]
    private static void Refill(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowRecoverStamina(s, from, m, true);

    /// <summary>The caller goes on at once.</summary>
    [MadeUp("Nothing to ask")]
    private static void NoPreset(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowDialog(s, from, m, "NOT_WRITTEN_YET");

    [MadeUp("Nothing to open")]
    private static void NoScreen(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateAddSceneLayerSequence(s, from, m, "scenes/menus", "Menus_NotDrawnYet", true);
}

/// <summary>Things, numbers, names and the manual.</summary>
internal static class MadeUpPopUps
{
    private static readonly long[] Things = [.. (GameData.ItemTable?.Records ?? []).Select(item => item.Id)];

    [MadeUp("Items one")]
    private static void One(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, "From the otter", "He says it is yours anyway.", 1);

    [MadeUp("Items a card")]
    private static void Card(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowItemDialog(
        s, from, m, [new(new ModelItem(GameData.UnitTable!.Records.First(unit => unit.Grade == MenuDefines.MaxGrade).Id, 1))], "It was under the lamp", "Somebody has folded it for you.", DialogButtonId.Button1, DialogButtonId.None, false, "Thank you");

    [MadeUp("Items some")]
    private static void Some(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, "Four years of letters", "They were under the tram seat.", 4);

    [MadeUp("Items many")]
    private static void Many(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, "Everything at once", "", 20);

    [MadeUp("Items dark")]
    private static void Dark(StateStack s, SceneLayerBase from, ModelMenuBase m) => Show(s, from, m, "What the tide has left on the steps this morning", "Nobody has asked for any of it yet, and the gulls have begun to look.", 3, isBlack: true);

    [MadeUp("Menus_ShopTournamentEntryDialog")]
    private static void Entry(StateStack s, SceneLayerBase from, ModelMenuBase m) =>
        MenuStateDelegates.PushStateShowShopTournamentEntryDialog(s, from, m, [new(new ModelItem(520000101, 2))], "Three wins, one prize", "This is what a seat costs.", DialogButtonId.Button1, DialogButtonId.None, "Not today", "Sit down");

    [MadeUp("Menus_ItemDetail")]
    private static void Detail(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateItemDetailCommonDisplay(s, from, m, Things[0], false);

    [MadeUp("Detail dark")]
    private static void DetailDark(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateItemDetailCommonDisplay(s, from, m, Things[2], true);

    [MadeUp("Menus_CountDialog")]
    private static void Count(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowCountDialog(
        s, from, m.LoadedLayerMap, m.ResultDialog, m.UICamera, "How many pots of tea?", "", new(8, 3, 4, Things[0], (int)GameData.ItemObjectIdToItemType(Things[0]), GameData.ItemIdToSprite(Things[1], true), true),
        DialogButtonId.Button1, DialogButtonId.None, "Later", "Buy for {0}");

    [MadeUp("Menus_InputDialog")]
    private static void Write(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateAddSceneLayerSequence(
        s, from, m.LoadedLayerMap, "scenes/menus", "Menus_InputDialog", true, true, m.ResultDialog, m.UICamera,
        new InputDialogArgv("What is this deck called?", "It will be asked for by name.", m.LoadedLayerMap, TextKind.Text, "Foxes, mostly", "Emoji stay outside.", 24));

    [MadeUp("Manual")]
    private static void Manual(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowHelpDialog(s, from, m, null);

    [MadeUp("Manual at cards")]
    private static void ManualAtCards(StateStack s, SceneLayerBase from, ModelMenuBase m) => MenuStateDelegates.PushStateShowHelpDialog(s, from, m, new(1204));

    private static void Show(StateStack s, SceneLayerBase from, ModelMenuBase m, string title, string body, int count, bool isBlack = false) => MenuStateDelegates.PushStateShowItemDialog(
        s, from, m, [.. Things.Take(count).Select((id, i) => new ItemDialogRecord(new ModelItem(id, 3 + i * 250)))], title, body, DialogButtonId.Button1, DialogButtonId.None, isBlack, "Thank you");
}
