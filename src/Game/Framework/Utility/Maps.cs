namespace Plinth.Foundation;

// Maps by name, one for each kind of value.
public sealed class AnimationClipMapPair : InspectableKvp<string, Clip>;
public sealed class AnimationClipMap : InspectableMap<string, Clip, AnimationClipMapPair>;
public sealed class BehaviourMapPair : InspectableKvp<string, Component>;
public sealed class BehaviourMap : InspectableMap<string, Component, BehaviourMapPair>;
public sealed class GameObjectMapPair : InspectableKvp<string, SceneObject>;
public sealed class GameObjectMap : InspectableMap<string, SceneObject, GameObjectMapPair>;
public sealed class MaterialMapPair : InspectableKvp<string, Material>;
public sealed class MaterialMap : InspectableMap<string, Material, MaterialMapPair>;
public sealed class PrefabMapPair : InspectableKvp<string, SceneObject>;
public sealed class PrefabMap : InspectableMap<string, SceneObject, PrefabMapPair>;
public sealed class SpriteAtlasMapPair : InspectableKvp<string, Atlas>;
public sealed class SpriteAtlasMap : InspectableMap<string, Atlas, SpriteAtlasMapPair>;
public sealed class SpriteMapPair : InspectableKvp<string, Sprite>;
public sealed class SpriteMap : InspectableMap<string, Sprite, SpriteMapPair>;
public sealed class StringMapPair : InspectableKvp<string, string>;
public sealed class StringMap : InspectableMap<string, string, StringMapPair>;
public sealed class TextureMapPair : InspectableKvp<string, Texture>;
public sealed class TextureMap : InspectableMap<string, Texture, TextureMapPair>;
public sealed class TransformMapPair : InspectableKvp<string, Transform>;
public sealed class TransformMap : InspectableMap<string, Transform, TransformMapPair>;
public sealed class EngineObjectMapPair : InspectableKvp<string, EngineObject>;
public sealed class EngineObjectMap : InspectableMap<string, EngineObject, EngineObjectMapPair>;
public sealed class DataAssetMapPair : InspectableKvp<string, DataAsset>;
public sealed class DataAssetMap : InspectableMap<string, DataAsset, DataAssetMapPair>;
