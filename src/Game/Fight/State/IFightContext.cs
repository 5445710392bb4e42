namespace Client.Scenes.Fight;

/// <summary>A fight as commands and abilities see it: the live one, or a thinking computer's copy.</summary>
public interface IFightContext
{
}
