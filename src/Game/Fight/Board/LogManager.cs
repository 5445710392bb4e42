namespace Client.Scenes.Fight;

public sealed partial class LogManager : Component
{
}
