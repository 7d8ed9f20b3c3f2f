using System.Collections.Concurrent;

namespace Engine;

/// <summary>Whatever carries values for shaders by name: materials, override blocks and the values shared by all.</summary>
public interface IShaderValues
{
    internal ShaderValues Values { get; }
}

/// <summary>Reading and writing shader values by name. A value that was never set reads as the shader's own, else as zero or null.</summary>
public static class ShaderValuesExtensions
{
    extension(IShaderValues target)
    {
        public void SetFloat(string name, float value) => target.Values.Set(ShaderValues.IdOf(name), new Vector4(value, 0, 0, 0));

        public void SetInt(string name, int value) => target.SetFloat(name, value);

        public void SetVector(string name, Vector4 value) => target.Values.Set(ShaderValues.IdOf(name), value);

        public void SetColor(string name, Color value) => target.SetVector(name, new(value.R, value.G, value.B, value.A));

        public void SetTexture(string name, Texture? value) => target.Values.Set(ShaderValues.IdOf(name), value);

        public float GetFloat(string name) => target.GetVector(name).X;

        public Vector4 GetVector(string name) => target.Values.Find(ShaderValues.IdOf(name)).Vector;

        public Color GetColor(string name)
        {
            var value = target.GetVector(name);
            return new(value.X, value.Y, value.Z, value.W);
        }

        public Texture? GetTexture(string name) => target.Values.Find(ShaderValues.IdOf(name)).Texture;
    }
}

/// <summary>A short list of named values. Names are numbers here, so that drawing compares no text.</summary>
internal sealed class ShaderValues
{
    private static readonly ConcurrentDictionary<string, int> Ids = new();
    private static int lastId;

    private int[] ids = [];
    private Value[] values = [];

    /// <summary>Where reading looks for values that are not set here.</summary>
    public ShaderValues? Defaults { get; set; }

    public int Count { get; private set; }

    /// <summary>Changes with every write, so that drawing knows when to look again.</summary>
    public int Version { get; private set; }

    /// <summary>The number that stands for a name in this run.</summary>
    public static int IdOf(string name) => Ids.TryGetValue(name, out var id) ? id : Ids.GetOrAdd(name, _ => Interlocked.Increment(ref lastId));

    public bool TryGet(int id, out Value value)
    {
        var index = ids.AsSpan(0, Count).IndexOf(id);
        value = index < 0 ? default : values[index];
        return index >= 0;
    }

    public Value Find(int id) => TryGet(id, out var value) ? value : Defaults?.Find(id) ?? default;

    public void Set(int id, Vector4 vector) => At(id).Vector = vector;

    public void Set(int id, Texture? texture) => At(id).Texture = texture;

    public void CopyFrom(ShaderValues other)
    {
        if (ids.Length < other.Count)
        {
            ids = new int[other.Count];
            values = new Value[other.Count];
        }

        other.ids.AsSpan(0, other.Count).CopyTo(ids);
        other.values.AsSpan(0, other.Count).CopyTo(values);
        Count = other.Count;
        Version++;
    }

    public void Clear()
    {
        Count = 0;
        Version++;
    }

    private ref Value At(int id)
    {
        Version++;
        var index = ids.AsSpan(0, Count).IndexOf(id);
        if (index >= 0)
        {
            return ref values[index];
        }

        if (Count == ids.Length)
        {
            Array.Resize(ref ids, Math.Max(4, Count * 2));
            Array.Resize(ref values, ids.Length);
        }

        ids[Count] = id;
        values[Count] = default;
        return ref values[Count++];
    }

    public struct Value
    {
        public Vector4 Vector;
        public Texture? Texture;
    }
}
