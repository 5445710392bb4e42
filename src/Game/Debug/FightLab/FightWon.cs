using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Lets scripts about what follows a fight skip the fight itself.</summary>
internal static class FightWon
{
    [ScriptWord("win", ": the opponent of the running fight gives up")]
    public static IEnumerator Win(ScriptPlayer p, ScriptLine line)
    {
        var opponent = World.Find<ModelFight>(hidden: true)?.Context?.Players.FirstOrDefault(player => !player.IsOwner)
            ?? throw new ScriptFailure("there is no fight");
        opponent.RequestGiveUp();
        yield break;
    }
}
