namespace Client.Scenes.Menus;

/// <summary>The player's titles, to choose one.</summary>
public sealed partial class LayerHomeProfileChangeHonours : LayerMenuBase<ModelMenuBase>
{
    /// <summary>The tab that a title stands on, as the tables say it.</summary>
    public enum TitleNameKind { Normal, Event }
}
