using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The counts around an enemy. Its template places them in the figure's box: -0.5 to 0.5 across, 0 to 1 up.</summary>
public sealed class SkillCountPatternPresenter : ScriptComponent
{
    /// <summary>How far from the middle of the field a count may stand.</summary>
    private const float Reach = 4.05f;

    /// <summary>Two that are nearer to each other can't be read.</summary>
    private const float Width = 0.9f;

    private readonly List<Vector2> taken = [];

    public EnemyPartPresenter[] Parts => field ??= [.. GetComponentsInChildren<EnemyPartPresenter>()];

    public void Initialize(Enemy enemy, EnemyFigure figure)
    {
        var (size, middle) = (figure.Collider!.Size * figure.Scale, figure.Collider.Offset * figure.Scale);
        var standing = Transform.Parent!.LocalPosition.ToVector2();
        var others = Transform.Parent.Parent!.GetComponentsInChildren<SkillCountPatternPresenter>().SelectMany(static pattern => pattern.taken).ToList();
        foreach (var part in Parts)
        {
            var place = standing + middle + ((part.Transform.LocalPosition.ToVector2() - new Vector2(0, 0.5f)) * size);
            place.X = Math.Max(place.X, -Reach);
            if (Array.Exists(enemy.Parts, own => own.PartId == part.PartId))
            {
                // Enemies stand close. The count of one that comes later moves up past those that are there.
                foreach (var other in others.Where(other => MathF.Abs(other.X - place.X) < Width).OrderBy(static other => other.Y))
                {
                    place.Y = MathF.Abs(other.Y - place.Y) < Width ? other.Y + Width : place.Y;
                }

                taken.Add(place);
            }

            part.Transform.LocalPosition = new(place - standing, 0);
            part.SceneObject.Layer = (int)Layer.Field;
            part.Initialize(enemy);
        }
    }
}
