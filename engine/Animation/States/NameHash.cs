namespace Engine;

/// <summary>
/// The numbers that stand for the names of states and parameters. They are the same in every run and on every machine,
/// so that templates may store them. 0 stands for no name.
/// </summary>
public static class NameHash
{
    public static int Of(ReadOnlySpan<char> name)
    {
        if (name.IsEmpty)
        {
            return 0;
        }

        var hash = 2166136261;
        foreach (var letter in name)
        {
            hash = (hash ^ (byte)letter) * 16777619;
            hash = (hash ^ (byte)(letter >> 8)) * 16777619;
        }

        return hash == 0 ? 1 : (int)hash;
    }
}
