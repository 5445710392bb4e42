using System.Globalization;

namespace Client.Scenes.Menus;

/// <summary>A bonus for a limited time. The card has as many rows as its days need; at most three are visible.</summary>
public sealed class LayerLoginBonusLimited : LayerLoginBonusShowBase
{
    public const string HeldPeriodTextFormatTextId = "LOGINBONUS_LIMITED_PERIOD_TEXT";
    private const int MaxShowItemCol = 5, MaxShowItemRow = 3;

    [Scene] private UILoginBonusStampCardItem? _loginBonusItemPrefab;
    [Scene] private ScrollArea? _scrollRect;
    [Scene] private Transform? _content;
    /// <summary>The paper, as high as its rows.</summary>
    [Scene] private Transform? _paper;
    [Scene] private float _heightOfRow = 130, _heightWithoutRows = 122, _stampOverlaps = 14;
    [Scene] private Label? _heldPeriodLabel;

    protected override void Setup()
    {
        var days = DaysOf(Card).Length;
        var rows = (days + MaxShowItemCol - 1) / MaxShowItemCol;
        foreach (var old in LoginBonusItemList) World.Destroy(old.Object);
        LoginBonusItemList = [.. Enumerable.Range(0, days).Select(_ => World.Copy(_loginBonusItemPrefab!, _content))];
        var seen = Math.Clamp(rows, 1, MaxShowItemRow) * _heightOfRow + _stampOverlaps;
        _paper?.Resize(_paper.Size.X, _heightWithoutRows + seen);
        _scrollRect?.Transform.Resize(_scrollRect.Transform.Size.X, seen);
        _content?.Resize(_content.Size.X, rows * _heightOfRow + _stampOverlaps);
        // Without scrolling, nothing is clipped: the stamp comes from above, and the lights reach beyond the places.
        _scrollRect?.Viewport?.Object.Get<Mask>()?.Enabled = rows > MaxShowItemRow;
        _heldPeriodLabel?.Text = GameData.GetLocalizedTextWithFormat(HeldPeriodTextFormatTextId, Day(Card?.StartDate), Day(Card?.EndDate));
        base.Setup();
        ShowToday(rows - MaxShowItemRow);
    }

    protected override IEnumerator CoShow()
    {
        yield return StateTalkAll(isAutoPlay: true);
        yield return CoReceive();
        yield return CoEnd();
    }

    private static string Day(string? date) =>
        Periods.Date(date ?? "")?.ToString(GameData.GetLocalizedText("LOGINBONUS_DATE_FORMAT"), CultureInfo.InvariantCulture) ?? "";

    /// <summary>Scrolls until today's row is visible with the next one below it.</summary>
    private void ShowToday(int hiddenRows)
    {
        if (hiddenRows > 0) _scrollRect?.Position = new(0, 1 - Math.Clamp((float)(CurrentItemIndex / MaxShowItemCol - 1) / hiddenRows, 0, 1));
    }
}
