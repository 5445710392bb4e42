namespace Client.Scenes.Fight;

/// <summary>A place on the board that puts cards where they belong.</summary>
public interface ITransformSyncer
{
    void SyncCardTransform(CardNodes card);
}
