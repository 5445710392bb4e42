namespace Client.Scenes.Fight;

/// <summary>The deck that is shuffled beside the board, in its player's sleeves.</summary>
public sealed partial class CardShuffleSE : Component
{
    public void SetModel(ModelFight? model, PlayerContext player) => NotBuilt.Answer();
}
