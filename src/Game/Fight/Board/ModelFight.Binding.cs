using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>The main screen lends its board and widgets to the model.</summary>
public sealed partial class ModelFight
{
    /// <summary>Draws what is in front of all other screens.</summary>
    [Scene] public Camera? MenuCamera;

    public void BindMainLayerContxt(LayerMainContext? context)
    {
        MainLayerContext = context;
        foreach (var node in context?.TaskNodes ?? []) RootTask!.Append(node);
    }

    public void UnbindMainLayerContxt()
    {
        foreach (var node in MainLayerContext?.TaskNodes ?? []) RootTask?.Remove(node);
        MainLayerContext = null;
    }

    /// <summary>Shows one side's ground at once.</summary>
    public void InitShowFightBg(int playerIndex)
    {
        MainLayerContext?.FightBgAnim?.Stop();
        foreach (var (index, player) in (MainLayerContext?.Players ?? []).Index())
        {
            if (index == playerIndex) player.ShowFightBg();
            else player.HideFightBg();
        }
    }

    public void ShowFightBgWhenStandUp() => MainLayerContext?.FightBgAnim?.Play(Context.PreemptiveIdToPlayer(0)?.Index == 1 ? "StandUpP2" : "StandUpP1");

    public void ChangeFightBg(int playerIndex)
    {
        SoundManager.PlayFight("turn_change");
        foreach (var player in MainLayerContext?.Players ?? []) player.ShowFightBg();
        MainLayerContext?.FightBgAnim?.Play(playerIndex != 0 ? "P1toP2" : "P2toP1");
    }
}
