using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Items that are given or promised: a single one large, or a list of them. A tap on an item shows more about it.</summary>
public class LayerMenuItemDialog : LayerMenuDialogBase
{
    /// <summary>Rows that fit without scrolling.</summary>
    private const int MostInM = 7;

    [Scene] public CircularViewerMenu? BaseMCircularView, BaseLCircularView;
    /// <summary>The place of a single item, the frame for a few, and the one for many.</summary>
    [Scene] public Transform? SingleItemRoot, BaseM, BaseL;
    [Scene] public UIItemEyeCatch? ItemEyeCatch;
    [Scene] public Label? ItemLabel;

    private float _frameHeight;
    private ModelItem? _detail;

    public List<ItemDialogRecord> Records { get; private set; } = [];
    public SceneLayerMap? LayerMap { get; private set; }
    public ItemKit? ItemKit { get; private set; }
    public UIMenuHeader? Header { get; private set; }
    public bool IsBlackFrame { get; private set; }
    public bool ClickedItemDetail { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _frameHeight = FrameTransform?.Size.Y ?? 0;
    }

    public static Answer Open(StateStack s, IOpener from, List<ItemDialogRecord> things, DialogTexts texts, bool isBlack = false) =>
        Open<LayerMenuItemDialog>(s, from, "Menus_ItemDialog", things, texts, isBlack);

    /// <summary>Each dialog has two frames: two screens in one layout.</summary>
    private protected static Answer Open<TDialog>(
        StateStack s, IOpener from, string layout, List<ItemDialogRecord> things, DialogTexts texts, bool isBlack) where TDialog : LayerMenuItemDialog =>
        Open<TDialog>(s, from, new ScreenName(layout + (isBlack ? "_black" : "_white"), layout), things, texts, isBlack);

    private protected static Answer Open<TDialog>(
        StateStack s, IOpener from, ScreenName screen, List<ItemDialogRecord> things, DialogTexts texts, bool isBlack) where TDialog : LayerMenuItemDialog =>
        WayIn.Dialog<TDialog>(s, from, screen,
            things, from.Opener.Screens, from.Opener.ItemKit, from.Opener.Header, texts.Title, texts.Body, texts.BackKey, texts.Cross, isBlack, texts.Buttons);

    /// <param name="argv">
    /// Answer, camera, items, then what the detail needs (screens, kit, header), title, text, what the back key answers,
    /// what the cross answers, whether the frame is dark, buttons.
    /// </param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        ItemKit = given[4] as ItemKit;
        SettingRecords((List<ItemDialogRecord>)given[2]!);
        (LayerMap, Header) = (given[3] as SceneLayerMap, given[5] as UIMenuHeader);
        TitleLabel?.Text = (string)given[6]!;
        BodyLabel?.Text = ((string)given[7]!).Replace("\\n", "\n");
        (BackKeyId, CloseId, IsBlackFrame) = ((DialogButtonId)given[8]!, (DialogButtonId)given[9]!, (bool)given[10]!);
        SetButton((string[])given[11]!);
        Open();
    }

    /// <summary>One row per item, sorted. The caller's records stay unchanged: they may be shown again.</summary>
    public void SettingRecords(List<ItemDialogRecord> dataList) => Records =
    [
        .. from record in dataList
           where record.Count > 0
           group record by (record.Type, record.ObjectId) into same
           orderby same.Key.Type, same.Key.ObjectId
           let count = same.Sum(record => record.Count)
           let isNew = same.Any(record => record.IsNewGetCard)
           select new ItemDialogRecord(same.Key.Type, same.Key.ObjectId, count, isNew) { ItemKit = ItemKit, Tapped = ShowDetail },
    ];

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        BaseMCircularView?.Tick();
        BaseLCircularView?.Tick();
        ClickedItemDetail = false;
    }

    public override void Reset()
    {
        base.Reset();
        ItemEyeCatch?.Reset();
    }

    /// <summary>A title's picture already shows its name, so the text says what it is for. Characters come only once and need no count.</summary>
    protected virtual string GetItemText() => (gv.ItemType)Records[0].Type switch
    {
        gv.ItemType.Title => GameData.GetLocalizedText("MENUS_ITEM_TITLE"),
        gv.ItemType.MyRoomCharacter or gv.ItemType.FightSkin or gv.ItemType.HomeSkin => Records[0].GetNameText(),
        _ => $"{Records[0].GetNameText()} x{Records[0].Count:N0}",
    };

    [SceneCall]
    public void OnClickedItemDetail()
    {
        if (Records.Count == 1) ShowDetail(Records[0].ModelItem);
    }

    private void ShowDetail(ModelItem item) => (_detail, ClickedItemDetail) = (item, Interactable && ClickedId == DialogButtonId.None && LayerMap != null);

    protected override StateStackResult StateInit_(StateStack s)
    {
        if (Records.Count == 0)
        {
            Result?.ResetResult();
            PullLayer();
            return StateStackResult.Yield;
        }

        base.StateInit_(s);
        var (one, many) = (Records.Count == 1, Records.Count > MostInM);
        GameHelper.SetActive(SingleItemRoot, one);
        GameHelper.SetActive(BaseM, !one && !many);
        GameHelper.SetActive(BaseL, many);
        // The best card, if there are several.
        ItemEyeCatch?.Setup(Records.MaxBy(record => GameData.UnitTable?[record.ObjectId]?.Rarity ?? 0)!.ModelItem, ItemKit);
        if (one) ItemLabel?.Text = GetItemText();
        var list = one ? null : many ? BaseLCircularView : BaseMCircularView;
        list?.SetRecords(Records);
        // With only a few rows the frame is as high as they need.
        if (list != null && !many) BaseM!.Resize(BaseM.Size.X, list.Content.Size.Y);
        var shown = one ? SingleItemRoot : many ? BaseL : BaseM;
        FrameTransform?.Resize(FrameTransform.Size.X, _frameHeight + (shown?.Size.Y ?? 0));
        return StateStackResult.Yield;
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (!ClickedItemDetail || ClickedId != DialogButtonId.None) return base.StateIdle_(s);
        SoundManager.PlayCommon("select");
        s.Push(CoShowDetail(s));
        return StateStackResult.Yield;
    }

    /// <summary>
    /// Shows an item large. The dialog stays behind it: if it went and came back, two taps would flash more than three times a second, which is dangerous
    /// for people with photosensitive epilepsy.
    /// </summary>
    private IEnumerator CoShowDetail(StateStack s)
    {
        MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, _detail!, IsBlackFrame);
        yield return null;
        Result?.ResetResult();
    }
}
