using Nexa;

namespace Client.Scenes.FightResult;

/// <summary>What a fight has brought: parcels side by side, the rarest last. It also serves as a row of the quick fights' list.</summary>
public sealed class UIResultPartsDropItem : Component
{
    private const float First = 0.4f, Next = 0.12f;
    /// <summary>How many parcels fit at full size; more than that make each other smaller.</summary>
    private const float Widest = 4;

    [Scene] private TreasureBox? _parcel;
    [Scene] private Transform? _row;
    [Scene] private Label? _quickFightCount;
    [Scene] private SceneObject? _nothing;

    private LayerFightResultTop _screen = null!;
    private TreasureBox[] _parcels = [];

    public DropItemData[] DropItemList { get; private set; } = [];

    public void SetUp(LayerFightResultTop screen, ResultFightResponse answer) => SetUp(screen, DropItemData.Of(answer, withBoss: true));

    /// <param name="screen">The screen whose pace it follows.</param>
    /// <param name="drops">Those of one fight, or the sum of several.</param>
    /// <param name="number">The fight's number, in a row of the list.</param>
    /// <param name="most">The number of parcels in the list's fullest row, so that all have the same size.</param>
    public void SetUp(LayerFightResultTop screen, DropItemData[] drops, int number = 0, int most = 0)
    {
        (_screen, DropItemList) = (screen, [.. drops.OrderBy(drop => drop.Rarity)]);
        _quickFightCount?.Text = number > 0 ? GameData.GetLocalizedText("FIGHT_RESULT_QUICK_FIGHT_FIGHT_COUNT_LABEL", number) : "";
        GameHelper.SetActive(_nothing, drops.Length == 0);
        _parcels = [.. DropItemList.Select(Wrap)];
        _row?.LocalScale *= Math.Min(1, Widest / Math.Max(most, _parcels.Length));
    }

    /// <summary>Shows one parcel after the other.</summary>
    public IEnumerator ShowDropItem()
    {
        _screen.Pace.Begin();
        for (var i = 0; i < _parcels.Length; i++)
        {
            _parcels[i].Open(_screen.Pace, First);
            _screen.Pace.Play("item_get", i);
            yield return _screen.Pace.Wait(Next);
        }

        if (_parcels.Length > 0) yield return _screen.Pace.Wait(First - Next);
    }

    /// <summary>Shows all parcels together, as a row of the list does.</summary>
    public void ShowAllDropItem(float seconds)
    {
        foreach (var parcel in _parcels) parcel.Open(_screen.Pace, seconds);
    }

    private TreasureBox Wrap(DropItemData drop)
    {
        var parcel = World.Copy(_parcel!.Object, _row).Get<TreasureBox>()!;
        parcel.Setup(drop, _screen.Model!.GetItemKit(), () => _screen.ShowItem(drop.ItemType, drop.ItemId));
        GameHelper.SetActive(parcel, true);
        return parcel;
    }
}
