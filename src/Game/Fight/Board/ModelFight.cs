namespace Client.Scenes.Fight;

public sealed partial class ModelFight : SceneModel
{
}
