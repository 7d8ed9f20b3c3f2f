namespace Talmet.Quorin.Extensions;

public static class Vector2Extensions
{
    public static Vector3 ToVector3(this Vector2 vector, float z = 0) => new(vector, z);

    public static float Dot(this Vector2 fromVector, Vector2 toVector) => Vector2.Dot(fromVector, toVector);

    /// <summary>Positive when the other vector lies counter-clockwise of this one.</summary>
    public static float Cross(this Vector2 fromVector, Vector2 toVector) => (fromVector.X * toVector.Y) - (fromVector.Y * toVector.X);

    /// <summary>Turns counter-clockwise around the origin.</summary>
    public static Vector2 Rotate(this Vector2 vector, float radian)
    {
        var (sin, cos) = MathF.SinCos(radian);
        return new((vector.X * cos) - (vector.Y * sin), (vector.X * sin) + (vector.Y * cos));
    }
}

public static class Vector3Extensions
{
    public static Vector2 ToVector2(this Vector3 vector) => new(vector.X, vector.Y);
}

public static class SingleExtensions
{
    /// <summary>Exactly zero, of either sign.</summary>
    public static bool IsZero(this float single) => single == 0;
}
