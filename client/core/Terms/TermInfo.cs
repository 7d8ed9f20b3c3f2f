namespace Solvane.Quorin.Features.Terms;

/// <summary>One fixed text, with its members named as in the term files.</summary>
public sealed class TermInfo
{
    public string Name = "";
    public int Id = TermCache.EmptyTermID;
    public string ja_jp = "";

    public string Text
    {
        get => ja_jp;
        set => ja_jp = value;
    }

    public override string ToString() => $"{Id}.{Name}:{Text}";

    /// <summary>A whole term file.</summary>
    public sealed class Container
    {
        public TermInfo[] Terms = [];
    }
}
