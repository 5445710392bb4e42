namespace Client.Scenes.Menus;

/// <summary>The scene between the title and home, on a day's first visit.</summary>
public sealed class SceneLoginBonus : SceneMenuBase
{
    public ModelLoginBonus? ModelLoginBonus => Model as ModelLoginBonus;

    protected override StateStackResult StateIdle(StateStack s)
    {
        if (GameData.IsServerDateChanged || GameData.IsAssetVersionChanged()) return base.StateIdle(s);
        LeaveOnlineRoom();
        LayerLoginBonusTop.Open(s, this);
        return StateStackResult.Yield;
    }
}
