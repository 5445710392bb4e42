namespace Client.DataModel.Tables;

// Only what the code itself must know of these ids; their rows name the rest.

public enum Rarity : byte { None, C, R, RR, RRR }
public enum Clan : byte { None }
public enum Nation : byte { None = 7 }
public enum Race : byte { None }
public enum NameGroup { None }
