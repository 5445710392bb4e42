using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Tea is drunk here. One cup at a time.</summary>
public sealed partial class LayerHomeItemList
{
    /// <summary>What the server refuses, in the game's fixed words.</summary>
    private static readonly Dictionary<ErrorCode, string> Refusals = new()
    {
        [ErrorCode.Already_Stamina_Max] = "すでにスタミナが最大値を超えています。",
        [ErrorCode.Not_Enough_Item] = "アイテムを所持していません。",
    };

    private IEnumerator CoUse(StateStack s, ItemListRecord item)
    {
        PushStateDialog(s, item, isUsed: false);
        yield return null;
        if (Model!.ResultDialogButtonId != DialogButtonId.Button2) yield break;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestUseItemApi(level, item.ItemId));
        ReceiveScrollView?.KeepPlace(ShowItems);
        if (s.Error == 0) PushStateDialog(s, item, isUsed: true);
        else if (Refusals.TryGetValue((ErrorCode)s.Error, out var why)) MenuStateDelegates.PushStateShowDialog(s, this, Model, "アイテム使用エラー", why, DialogFormat.DefaultS, DialogButtonId.Button1, DialogButtonId.Button1, "OK");
    }

    private void PushStateDialog(StateStack s, ItemListRecord item, bool isUsed) => MenuStateDelegates.PushStateAddSceneLayerSequence(
        s, this, Model!.LoadedLayerMap, HomeBundle, "Home_UseItemDialog", true, true, Model.ResultDialog, Model.UICamera, isUsed, item.ItemId, Model.GetItemKit());
}

/// <summary>Asks whether to use one, or tells that it has done its work.</summary>
public sealed class LayerHomeUseItemDialog : LayerMenuDialogBase
{
    [Scene] private UIItemEyeCatch? _item;

    /// <param name="argv">Answer, camera, whether it is used already, the item, where its picture is.</param>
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
