namespace Client.Scenes.Menus;

/// <summary>Things of one type fill the same cells of the room.</summary>
public enum PlacementType { Room, Floor, Rug, Wall, Back, Max }

/// <summary>How a thing is turned. The last three also name a wall.</summary>
public enum Direction { Dir0, Dir90, Dir180, Dir270, Max }

public enum FieldObjectType { None, OnFloor, Rug, OnWall, Floor, Wall, BackPattern, Character, Room, Back, Max }

/// <summary>The kinds of furniture in shop and warehouse.</summary>
public enum FurnitureCategory
{
    None = 0, Chair = 1, Desk = 2, Bed = 3, Chest = 4, Electronic = 5, Rug = 6, Accessory = 7, WallHanging = 8, Panel = 9, Plant = 10, Dish = 11,
    Object = 12, Other = 13, Trophy = 14, Wall = 15, Floor = 16, Window = 17, Door = 18, Pillar = 19, Max = 20, PickUp = 90,
}
