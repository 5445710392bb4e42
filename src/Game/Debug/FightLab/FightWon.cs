using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Scripts that are about what follows a fight needn't play it.</summary>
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
