namespace Client.Scenes.BootUp;

/// <summary>The scene that every start and every reset goes through.</summary>
public sealed partial class SceneBootUp : SceneFrame<SceneModel>, IParcelRecipient
{
    /// <summary>Where to go when the game has booted.</summary>
    public static string NextScene { get; set; } = "";

    public void OnReceiveParcel(Parcel? parcel) => NotBuilt.Answer();
}
