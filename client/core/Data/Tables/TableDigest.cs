namespace Solvane.Quorin.Data;

/// <summary>What was worked out from the rows of a master table when it was registered.</summary>
public sealed class TableDigest<T>(string name)
{
    private bool isRegistered;

    public T Value
    {
        get => isRegistered ? field : throw new InvalidOperationException($"{name} is read before the master data is there.");
        private set;
    } = default!;

    internal void Register(T value)
    {
        Value = value;
        isRegistered = true;
    }
}
