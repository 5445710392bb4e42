using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Asks for a count and shows what would be left to spend. The count is the answer's choice; that many items stand on the frame, up to five.</summary>
public class LayerMenuCountDialog : LayerMenuDialogBase
{
    [Scene] public Label? CountLabel, HaveConsumptionItemLabel, SingleNumberOfConsumptionLabel, MaxLabel;
    [Scene] public Image[] ConsumptionIcons = [];
    [Scene] public Button? AddButton, SubButton;
    [Scene] public SceneObject? CounterRoot;
    /// <summary>The items on the frame, in the order in which they join.</summary>
    [Scene] private Image[] _things = [];

    private string[] _buttonTexts = [];
    private float _frameHeight;

    public CountDialogRecord? Record { get; private set; }
    public int Count { get => Result?.ResultDialogSelectId ?? 0; set => Result?.ResultDialogSelectId = value; }

    /// <summary>The answer's choice is the count. {0} in the buttons' texts is the total price.</summary>
    public static Answer Open(StateStack s, IOpener from, CountDialogRecord record, DialogTexts texts) =>
        WayIn.Dialog<LayerMenuCountDialog>(s, from, "Menus_CountDialog", texts.Title, texts.Body, record, texts.BackKey, texts.Cross, texts.Buttons);

    /// <param name="argv">Answer, camera, title, text, record, what the back key answers, what the cross answers, buttons.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        TitleLabel?.Text = (string)given[2]!;
        BodyLabel?.Text = ((string)given[3]!).Replace("\\n", "\n");
        Record = (CountDialogRecord)given[4]!;
        (BackKeyId, CloseId) = ((DialogButtonId)given[5]!, (DialogButtonId)given[6]!);
        SetButton((string[])given[7]!);
        _buttonTexts = [.. ButtonLabels.Select(label => label.Text)];
        Open();
    }

    public override void Reset()
    {
        base.Reset();
        Record = null;
    }

    public virtual void SetCountUI()
    {
        var (record, held, price) = (Record!, GameData.GetItemPossessionCount(Record!.ItemId, Record.ItemType), Record.PriceOf(Count));
        CountLabel?.Text = $"{Count:N0}";
        SingleNumberOfConsumptionLabel?.Text = record.EnableCounter
            ? string.Format(GameData.GetLocalizedText("MENUS_COUNT_EACH"), price / Math.Max(1, Count))
            : $"{price:N0}";
        HaveConsumptionItemLabel?.Text = PurseText.Left(held, price);
        AddButton?.Interactable = Count < record.MaxCount;
        SubButton?.Interactable = Count > 1;
        for (var i = 0; i < _things.Length; i++) GameHelper.SetActive(_things[i], i < Math.Max(1, Count));
        for (var i = 0; i < _buttonTexts.Length; i++) ButtonLabels[i].Text = _buttonTexts[i].Replace("{0}", $"{price:N0}");
    }

    [SceneCall] public void OnClickedAddCount() => Change(Count + 1);
    [SceneCall] public void OnClickedSubCount() => Change(Count - 1);
    [SceneCall] public void OnClickedMaxCount() => Change(Record!.MaxCount);

    protected override StateStackResult StateInit_(StateStack s)
    {
        base.StateInit_(s);
        var record = Record!;
        var paid = GameData.ItemIdToSprite(record.ItemId, true);
        foreach (var icon in ConsumptionIcons) icon.Sprite = paid;
        foreach (var thing in _things) thing.Sprite = record.ItemSprite != null ? record.ItemSprite : paid;
        var left = GameData.GetItemPossessionCount(record.ItemId, record.ItemType) - record.PriceOf(record.MaxCount);
        MaxLabel?.Text = PurseText.Most(record.MaxCount, left, record.UnitPrice);
        GameHelper.SetActive(CounterRoot, record.EnableCounter);
        // Without a counter the frame is lower.
        if (_frameHeight == 0) _frameHeight = FrameTransform!.Size.Y;
        FrameTransform!.Resize(FrameTransform.Size.X, _frameHeight - (record.EnableCounter ? 0 : CounterRoot!.Transform.Size.Y));
        Count = record.DefaultCount;
        SetCountUI();
        return StateStackResult.Yield;
    }

    private void Change(int count)
    {
        if (!Interactable || ClickedId != DialogButtonId.None) return;
        SoundManager.PlayCommon("select");
        Count = Math.Clamp(count, 1, Math.Max(1, Record!.MaxCount));
        SetCountUI();
    }
}
