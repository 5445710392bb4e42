namespace Client.Scenes.Menus;

/// <summary>The place with the characters, below all tabs.</summary>
public sealed partial class LayerHomeField : LayerHomeBase
{
    /// <summary>Whether a touched character answers.</summary>
    public void SetDoTalk(bool doTalk) => NotBuilt.Answer();
}
