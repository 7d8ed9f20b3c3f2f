namespace Engine;

/// <summary>What each slot can show, by name.</summary>
public sealed class Skin(string name)
{
    private readonly Dictionary<(int Slot, string Name), Attachment> attachments = [];

    public string Name { get; } = name;

    /// <summary>In the order of adding.</summary>
    public IEnumerable<(int Slot, string Name, Attachment Attachment)> Entries =>
        attachments.Select(entry => (entry.Key.Slot, entry.Key.Name, entry.Value));

    /// <summary>Puts an attachment in, in the place of the one that has the name.</summary>
    public void Add(int slot, string name, Attachment attachment) => attachments[(slot, name)] = attachment;

    public Attachment? Find(int slot, string name) => attachments.GetValueOrDefault((slot, name));

    public IEnumerable<Attachment> FindAll(int slot) => attachments.Where(entry => entry.Key.Slot == slot).Select(entry => entry.Value);

    /// <summary>A skin of its own with the same attachments.</summary>
    public Skin Copy(string copyName)
    {
        var copy = new Skin(copyName);
        foreach (var (key, attachment) in attachments)
        {
            copy.attachments.Add(key, attachment);
        }

        return copy;
    }
}
