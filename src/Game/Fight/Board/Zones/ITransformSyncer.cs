namespace Client.Scenes.Fight;

/// <summary>A place on the board that lays cards where they rest.</summary>
public interface ITransformSyncer
{
    void SyncCardTransform(CardNodes card);
}
