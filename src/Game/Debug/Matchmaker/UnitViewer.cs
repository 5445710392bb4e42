using Client.Scenes.Fight;
using Plinth.AssetBundles;

namespace Client.Scenes.Matchmaker;

public sealed class UnitRecord(Texture? texture) : RowRecord<UnitEntity>
{
    public Texture? Texture => texture;
}

public sealed class UnitEntity : RowEntity<UnitEntity, UnitRecord>
{
    [Scene] public RawImage? Image;

    protected override void Show(UnitRecord record)
    {
        if (Image != null) Image.Texture = record.Texture;
    }

    public override void Reset()
    {
        base.Reset();
        if (Image != null) Image.Texture = null;
    }

    protected override void OnDestroyed() => Reset();
}

/// <summary>A strip with the cards of a deck.</summary>
public sealed class UnitViewer : RowViewer<UnitRecord, UnitEntity>
{
    private const float Margin = 25, Top = 20, Width = 150, Height = 200;

    public SettingData.DeckItem[]? CurrentUnits { get; private set; }
    public SettingData.DeckItem[]? RequestUnits { get; private set; }
    public StateStack Fsm { get; } = new(4);
    public override bool IsVertical => false;
    protected override float Pitch => Width + Margin;

    protected override void OnStart() => Fsm.Init(SqStateIdle);

    public void SetDeckItems(SettingData.DeckItem[] items)
    {
        if (CurrentUnits == null || RequestUnits?.SequenceEqual(items) != true) RequestUnits = items;
    }

    public new void Tick() => Fsm.Tick();
    public override void OnEntitySelected(UnitEntity entity) { }

    public void SetRecords(IReadOnlyList<Texture?> textures)
    {
        var content = ScrollRect!.Content!;
        content.Resize(Pitch * textures.Count + Margin, content.Size.Y);
        ClearRecords();
        for (var i = 0; i < textures.Count; i++)
        {
            var record = new UnitRecord(textures[i]);
            record.SetRect(new(Margin + Pitch * i, Top, Width, Height));
            AppendRecord(record);
        }
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (CurrentUnits == RequestUnits) base.Tick();
        else s.Push(CoStateUnitLoader_(CurrentUnits = RequestUnits!));
        return StateStackResult.Yield;
    }

    private IEnumerator CoStateUnitLoader_(SettingData.DeckItem[] units)
    {
        var loads = units.Select(unit => AssetBundleManager.LoadAssetAsync<Texture>(
            GameData.UnitIdToCardAssetBundleName(unit.UnitId), GameData.UnitIdToCardTextureName(unit.UnitId), LoadFrom.Documents)).ToArray();
        yield return null;
        while (AssetBundleManager.IsBusy) yield return null;
        var textures = loads.Select(load => load?.GetAsset<Texture>()).ToArray();
        foreach (var load in loads) AssetBundleManager.ReleaseOperation(load);
        yield return null;
        SetRecords(textures);
    }
}
