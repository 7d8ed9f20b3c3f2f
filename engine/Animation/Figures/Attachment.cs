namespace Engine;

/// <summary>Something a slot can show or hold.</summary>
public abstract class Attachment(string name)
{
    public string Name { get; } = name;
}
