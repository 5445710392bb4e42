using Client.Scenes.Menus;
using Client.Scripts;

namespace Client.Scenes.Title;

public sealed class CardInfo
{
    [Scene] public long UnitId;
    [Scene] public Texture? Illust;
    [Scene] public string UnitName = "", FlavorText = "", IllustratorName = "";
}

/// <summary>A card with its name, its flavour text and its artist.</summary>
public sealed class DownloadAdditionalTips : Component
{
    private readonly StateStack _state = new();
    private int _next;
    private List<IllustHandle> _handles = [];

    /// <summary>The cards. Those in the layout came with the program and are shown until others are loaded.</summary>
    [Scene] public List<CardInfo> CardInfos = [];
    [Scene] public RawImage? CardImage;
    [Scene] public RubyText? UnitNameLabel, FlavorTextLabel;
    [Scene] public Label? IllustratorLabel;

    public bool IsReady { get; private set; }

    public void Setup(long[] unitIds)
    {
        (_next, IsReady) = (0, unitIds.Length == 0);
        if (!IsReady) _state.Init(CoLoad(unitIds));
    }

    public void NextTips()
    {
        if (CardInfos.Count == 0) return;
        var card = CardInfos[_next++ % CardInfos.Count];
        CardImage!.Texture = card.Illust;
        UnitNameLabel?.SetText(card.UnitName);
        FlavorTextLabel?.SetText(card.FlavorText);
        IllustratorLabel?.Text = card.IllustratorName;
    }

    protected override void OnFrame() => _state.Tick();

    protected override void OnDestroyed()
    {
        foreach (var handle in _handles) IllustManager.Kit?.ReleaseHandle(handle);
    }

    private IEnumerator CoLoad(long[] unitIds)
    {
        _handles = MenuStateDelegates.PushStateCardLoader(_state, unitIds.Select(id => new ModelCard(id, 0, 1, false, false)), IllustManager.Kit);
        yield return null;
        CardInfos = [.. unitIds.Select(id => new CardInfo
        {
            UnitId = id,
            Illust = IllustManager.Kit?.GetCardTextureWithUnitId(id),
            UnitName = GameData.UnitIdToUnitNameWithTag(id, appendSp: false),
            FlavorText = GameData.UnitIdToFlavorText(id),
            IllustratorName = GameData.UnitIdToIllustrator(id),
        })];
        IsReady = true;
    }
}
