namespace Client.Scenes.Fight;

/// <summary>What the menu over a fight holds. Only one of its three panels is shown.</summary>
public sealed class LayerMenuContext
{
    [Scene] public VsContext Vs = new();
    [Scene] public MissionContext Mission = new();
    [Scene] public ExtraContext Extra = new();

    /// <summary>Who fights.</summary>
    public sealed class VsContext
    {
        [Scene] public Transform? Root;
        /// <summary>P1, P2.</summary>
        [Scene] public VsPlayer[] Players = [new(), new()];
    }

    public sealed class VsPlayer
    {
        /// <summary>Where the figure stands.</summary>
        [Scene] public Transform? FighterBase;
        [Scene] public Label? FighterName;
        [Scene] public Image? HonourImage;
    }

    /// <summary>What a story or a fighter asks for.</summary>
    public sealed class MissionContext
    {
        [Scene] public Transform? Root;
        [Scene] public Label? Caption;
        [Scene] public UIMenuMission[] Items = [];
    }

    /// <summary>What is being learnt.</summary>
    public sealed class ExtraContext
    {
        [Scene] public Transform? Root;
        [Scene] public Label? Caption, Description;
    }
}
