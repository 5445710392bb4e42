using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Tea is drunk here. One cup at a time.</summary>
public sealed partial class LayerHomeItemList
{
    /// <summary>The server's refusals, in the game's fixed wording.</summary>
    private static readonly Dictionary<ErrorCode, string> Refusals = new()
    {
        [ErrorCode.Already_Stamina_Max] = "すでにスタミナが最大値を超えています。",
        [ErrorCode.Not_Enough_Item] = "アイテムを所持していません。",
    };

    private IEnumerator CoUse(StateStack s, ItemListRecord item)
    {
        var answer = LayerHomeUseItemDialog.Open(s, this, item.ItemId, isUsed: false);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestUseItemApi(level, item.ItemId));
        ReceiveScrollView?.KeepPlace(ShowItems);
        if (s.Error == 0) LayerHomeUseItemDialog.Open(s, this, item.ItemId, isUsed: true);
        else if (Refusals.TryGetValue((ErrorCode)s.Error, out var why))
            LayerMenuDialog.Open(s, this, new()
            {
                Title = GameData.GetFixedText("アイテム使用エラー"),
                Body = GameData.GetFixedText(why),
                BackKey = DialogButtonId.Button1,
                Cross = DialogButtonId.Button1,
                Buttons = ["OK"],
            });
    }
}

/// <summary>Asks whether to use an item, or reports that it has been used.</summary>
public sealed class LayerHomeUseItemDialog : LayerMenuDialogBase
{
    [Scene] private UIItemEyeCatch? _item;

    public static Answer Open(StateStack s, IOpener from, long item, bool isUsed) =>
        WayIn.Dialog<LayerHomeUseItemDialog>(s, from, "Home_UseItemDialog", isUsed, item, from.Opener.ItemKit);

    /// <param name="argv">Answer, camera, whether it has already been used, the item, where its picture is.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var (isUsed, item) = ((bool)argv![2]!, (long)argv[3]!);
        _item?.Setup(item, argv[4] as ItemKit);
        TitleLabel?.Text = GameData.GetItemName(Server.Common.gv.ItemType.Item, item);
        BodyLabel?.Text = GameData.GetLocalizedText(isUsed ? "HOME_USEITEM_USED" : "HOME_USEITEM_ASK");
        string[] answers = isUsed ? ["DIALOG_BUTTON_OK"] : ["HOME_USEITEM_NO", "HOME_USEITEM_YES"];
        SetButton([.. answers.Select(id => GameData.GetLocalizedText(id))]);
        Open();
    }

    public override void Reset()
    {
        base.Reset();
        _item?.Reset();
    }
}
