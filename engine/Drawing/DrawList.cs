namespace Engine;

/// <summary>Everything that one view sees, user interface and world alike, sorted from back to front.</summary>
public sealed class DrawList
{
    private const int OrderLimit = 1 << 19;

    private DrawItem[] items = new DrawItem[256];
    private ulong[] keys = new ulong[256];
    private int[] sequence = new int[256];

    public int Count { get; private set; }

    public void Add(in DrawItem item)
    {
        if (item.Mesh.VertexCount == 0)
        {
            return;
        }

        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref keys, Count * 2);
            Array.Resize(ref sequence, Count * 2);
        }

        items[Count] = item;
        keys[Count] = KeyOf(item, Count);
        sequence[Count] = Count;
        Count++;
    }

    internal ref readonly DrawItem this[int place] => ref items[sequence[place]];

    internal void Sort()
    {
        for (var i = 1; i < Count; i++)
        {
            if (keys[i] < keys[i - 1])
            {
                Array.Sort(keys, sequence, 0, Count);
                return;
            }
        }
    }

    internal void Clear()
    {
        // References must not keep destroyed meshes and textures alive.
        Array.Clear(items, 0, Count);
        Count = 0;
    }

    /// <summary>From the top: 4 bits for the layer, 20 for the order, 24 for the distance and 16 for the sequence.</summary>
    private static ulong KeyOf(in DrawItem item, int index)
    {
        var layer = (ulong)SortingLayers.Rank(item.SortingLayer);
        var order = (ulong)(Math.Clamp(item.SortingOrder, -OrderLimit, OrderLimit - 1) + OrderLimit);
        return (layer << 60) | (order << 40) | ((ulong)NearnessOf(item.Distance) << 16) | (ushort)Math.Min(index, ushort.MaxValue);
    }

    /// <summary>The upper 24 bits of a number that grows as the distance falls.</summary>
    private static uint NearnessOf(float distance)
    {
        var bits = BitConverter.SingleToUInt32Bits(-distance + 0f);
        return ((bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000) >> 8;
    }
}
