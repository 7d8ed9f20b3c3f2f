/*
 * Converts angles to a quaternion and back, expecting unit length and returning angles that are
 * not negative.
 */
namespace Engine;

/// <summary>Turns between rotations and their three angles in degrees (about z, then x, then y).</summary>
public static class Angles
{
    private const float Degree = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);

    public static Vector3 FromRotation(Quaternion rotation)
    {
        var (x, y, z, w) = (rotation.X, rotation.Y, rotation.Z, rotation.W);
        var sine = 2 * ((w * x) - (y * z));
        // Within about 0.26 degrees of straight up or down, y and z turn about the same axis, so z
        // becomes 0 and y takes both: (90, 50, 20) comes back as (90, 30, 0).
        if (MathF.Abs(sine) > 0.99999f)
        {
            return Positive(new(MathF.CopySign(90, sine), MathF.Atan2((x * z) - (w * y), 0.5f - (y * y) - (z * z)) / -Degree, 0));
        }

        return Positive(new(
            MathF.Asin(sine) / Degree,
            MathF.Atan2(2 * ((w * y) + (x * z)), 1 - (2 * ((x * x) + (y * y)))) / Degree,
            MathF.Atan2(2 * ((w * z) + (x * y)), 1 - (2 * ((x * x) + (z * z)))) / Degree));
    }

    private static Vector3 Positive(Vector3 degrees) => new(Turn(degrees.X), Turn(degrees.Y), Turn(degrees.Z));

    /// <summary>
    /// The inverse functions give -180 to 180; -90 becomes 270.
    /// </summary>
    private static float Turn(float degrees) => degrees < 0 ? degrees + 360 : degrees;
}
