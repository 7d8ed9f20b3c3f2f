namespace Engine;

/// <summary>The line into the world that lies behind a point of the screen.</summary>
public readonly record struct ScreenRay(Vector3 Origin, Vector3 Direction)
{
    /// <summary>Without a camera the world is the screen itself.</summary>
    public static ScreenRay Through(Vector2 screenPoint, Camera? camera)
    {
        if (camera.Alive() is not { } eye)
        {
            return new(new(screenPoint, 0), Vector3.UnitZ);
        }

        var start = eye.ScreenToWorldPoint(new(screenPoint, 0));
        return new(start, eye.ScreenToWorldPoint(new(screenPoint, 1)) - start);
    }

    /// <summary>Where the line meets the plane of a transform, in its space. Fails when the line runs along the plane or the plane has no width.</summary>
    public bool TryMeet(Transform plane, out Vector2 point)
    {
        var matrix = plane.LocalToWorld;
        var right = new Vector3(matrix.M11, matrix.M12, matrix.M13);
        var up = new Vector3(matrix.M21, matrix.M22, matrix.M23);
        var normal = Vector3.Cross(right, up);
        var slope = Vector3.Dot(Direction, normal);
        if (slope == 0)
        {
            point = default;
            return false;
        }

        var toPlane = matrix.Translation - Origin;
        var inPlane = (Direction * (Vector3.Dot(toPlane, normal) / slope)) - toPlane;
        point = new Vector2(Vector3.Dot(Vector3.Cross(inPlane, up), normal), Vector3.Dot(Vector3.Cross(right, inPlane), normal)) / normal.LengthSquared();
        return true;
    }
}

public static class ScreenRayExtensions
{
    extension(RectTransform rectangle)
    {
        /// <summary>The point of the rectangle's space that lies under a point of the screen.</summary>
        public bool TryGetLocalPoint(Vector2 screenPoint, Camera? camera, out Vector2 point) =>
            ScreenRay.Through(screenPoint, camera).TryMeet(rectangle, out point);

        public bool ContainsScreenPoint(Vector2 screenPoint, Camera? camera) =>
            rectangle.TryGetLocalPoint(screenPoint, camera, out var point) && rectangle.Rect.Contains(point);

        /// <summary>The upright box around the rectangle in the world.</summary>
        internal Rect WorldBox
        {
            get
            {
                var rect = rectangle.Rect;
                var box = new Bounds(new(rect.Min, 0), new(rect.Max, 0)).Transform(rectangle.LocalToWorld);
                return Rect.FromMinMax(new(box.Min.X, box.Min.Y), new(box.Max.X, box.Max.Y));
            }
        }
    }
}
