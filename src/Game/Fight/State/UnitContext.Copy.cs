namespace Client.Scenes.Fight;

/// <summary>Copies for thinking computers, which make hundreds in a fight: what rarely changes is shared until one of the two writes.</summary>
public sealed partial class UnitContext
{
    private bool _isLent;

    internal UnitContext CopyTo(PlayerContext player)
    {
        _isLent = true;
        var copy = Clone();
        copy.Player = player;
        return copy;
    }

    private void TakeBack()
    {
        if (!_isLent) return;
        _isLent = false;
        (FluctuationPower, FluctuationDrive, FluctuationCritical, GivenAbilities) =
            ([.. FluctuationPower], [.. FluctuationDrive], [.. FluctuationCritical], [.. GivenAbilities]);
    }
}
