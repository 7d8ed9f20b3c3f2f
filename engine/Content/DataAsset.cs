namespace Engine;

/// <summary>Plain data in a file of its own: an element of its class, whose fields are attributes and children.</summary>
public abstract class DataAsset : EngineObject;
