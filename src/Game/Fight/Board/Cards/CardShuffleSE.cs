using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>The deck that is shuffled beside the board, in its player's sleeves.</summary>
public sealed class CardShuffleSE : Component
{
    [Scene] private PileBox[] _renderer = [];

    public void SetModel(ModelFight? model, PlayerContext player)
    {
        if (model == null) return;
        var sleeve = model.GetCardSleeve(player.Settings?.ShownSleeveId ?? 0);
        foreach (var part in _renderer) part.Top = sleeve;
    }

    [SceneCall] public void cardMoveSE() => SoundManager.PlayFight("card_draw");
    [SceneCall] public void cardPutSE() => SoundManager.PlayFight("card_move");
}
