using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>The cards that are shown without a frame, and the card detail that turns its pages along with them.</summary>
public sealed class FullScreenCardArgv(LayerMenuCardDetail? layer, UIMenuHeader? header, List<ModelCard> modelCards, IllustKit? illustKit, long selectedCardId)
{
    public LayerMenuCardDetail? Layer { get; } = layer;
    public UIMenuHeader? Header { get; } = header;
    public List<ModelCard> ModelCards { get; } = modelCards;
    public IllustKit? IllustKit { get; } = illustKit;
    public long SelectedCardId { get; } = selectedCardId;
}
