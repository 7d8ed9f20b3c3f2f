namespace Solvane.Share.Logics;

/// <summary>The hash that the comparers of value families share.</summary>
internal static class ValueHash
{
    public static int Of(params ReadOnlySpan<int> values)
    {
        var hash = 0;
        foreach (var value in values)
        {
            hash = unchecked(hash * 397) ^ value;
        }

        return hash;
    }
}
