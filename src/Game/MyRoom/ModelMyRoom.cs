namespace Client.Scenes.Menus;

/// <summary>The room as its screens see it.</summary>
public sealed partial class ModelMyRoom : ModelMenuBase;

/// <summary>Another player's room.</summary>
public sealed partial class LayerVisit : LayerMenuBase<ModelMyRoom>
{
    /// <summary>How the server seeks players.</summary>
    public enum SearchType { Id = 0, Name = 4 }
}
