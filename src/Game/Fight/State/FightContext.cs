namespace Client.Scenes.Fight;

public sealed partial class FightContext : Component, IFightContext
{
}
