namespace Client.Scenes.Fight;

/// <summary>Fills the screen for a moment: a ride, a perfect guard, the last damage.</summary>
public sealed partial class LayerCutin : SceneLayerBase
{
    public enum Order
    {
        Ride = 0, AnimationRide = 1, Sentinel = 2, Heal_6 = 3, Damege_6 = 4,
    }

    public bool IsPlaying => false;

    /// <summary>Until there is something to show it closes at once, so that the scene gets its touches back.</summary>
    public void SetupCutin(PlayerContext player, Order order, UnitContext? unit)
    {
        GameHelper.SetActive(this, false);
        player.Model?.SetFocusLayer(null);
        NotBuilt.Answer();
    }
}
