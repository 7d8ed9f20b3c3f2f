namespace Solvane.Rpc;

/// <summary>
/// Tells whether a remote call keeps the ending "Async" in its path. It loses it otherwise.
/// On an interface it holds for all calls that are declared there without a mark of their own.
/// </summary>
[AttributeUsage(AttributeTargets.Interface | AttributeTargets.Method)]
public sealed class AsyncInPathAttribute(bool keep = true) : Attribute
{
    public bool Keep => keep;
}
