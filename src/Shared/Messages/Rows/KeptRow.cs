namespace Nexa;

/// <summary>An entry that the client copies into the player's state. It is read whole before anything of its message is applied.</summary>
public abstract class KeptRow : Row;
