namespace Talmet.Mathematics;

/// <summary>
/// A generator whose whole state is four numbers, so that a sequence can be saved and played again. The algorithm is xorshift128.
/// </summary>
public class ShareableRandom : Random
{
    private const double DoubleStep = 1.0 / uint.MaxValue;
    private const float FloatStep = 2.3283064e-10f;

    private uint x;
    private uint y;
    private uint z;
    private uint w;

    public ShareableRandom()
        : this(Draw(), Draw(), Draw(), Draw())
    {
    }

    /// <summary>Starts from a state; each 0 stands for a number of its own.</summary>
    public ShareableRandom(uint x, uint y, uint z, uint w)
    {
        this.x = x == 0 ? 123456789 : x;
        this.y = y == 0 ? 362436069 : y;
        this.z = z == 0 ? 521288629 : z;
        this.w = w == 0 ? 88675123 : w;
    }

    /// <summary>From 0 to 1, both included.</summary>
    public float Value => Step() * FloatStep;

    public int[] GetStates() => [(int)x, (int)y, (int)z, (int)w];

    public void SetStates(int[] states)
    {
        x = (uint)states[0];
        y = (uint)states[1];
        z = (uint)states[2];
        w = (uint)states[3];
    }

    public override int Next() => (int)Math.Min(Step() >> 1, int.MaxValue - 1);

    public override int Next(int maxValue) => (int)(maxValue * Sample());

    public override int Next(int minValue, int maxValue)
    {
        var range = (long)maxValue - minValue;
        return (int)(minValue + (long)(Sample() * range));
    }

    public override double NextDouble() => Sample();

    public override void NextBytes(byte[] buffer)
    {
        for (var i = 0; i < buffer.Length; i++)
        {
            buffer[i] = (byte)Step();
        }
    }

    /// <summary>From the first number to the second, both included.</summary>
    public float Range(float minValue, float maxValue) => (Step() / (4294967296f / (maxValue - minValue))) + minValue;

    protected override double Sample() => Math.Min(Step(), uint.MaxValue - 1) * DoubleStep;

    private static uint Draw() => (uint)RandomUtil.ThreadRandom.Next(int.MinValue, int.MaxValue);

    private uint Step()
    {
        var mixed = x ^ (x << 11);
        (x, y, z) = (y, z, w);
        return w = w ^ (w >> 19) ^ mixed ^ (mixed >> 8);
    }
}
