using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The counts around an enemy. Its template places them in the figure's box: -0.5 to 0.5 across, 0 to 1 up.</summary>
public sealed class SkillCountPatternPresenter : ScriptComponent
{
    /// <summary>How far from the middle of the field a count may stand.</summary>
    private const float Reach = 4.05f;

    public EnemyPartPresenter[] Parts => field ??= [.. GetComponentsInChildren<EnemyPartPresenter>()];

    public void Initialize(Enemy enemy, EnemyFigure figure)
    {
        var (size, middle) = (figure.Collider!.Size * figure.Scale, figure.Collider.Offset * figure.Scale);
        var standing = Transform.Parent!.LocalPosition.X;
        foreach (var part in Parts)
        {
            var place = middle + ((part.Transform.LocalPosition.ToVector2() - new Vector2(0, 0.5f)) * size);
            part.Transform.LocalPosition = new(Math.Max(place.X, -Reach - standing), place.Y, 0);
            part.SceneObject.Layer = (int)Layer.Field;
            part.Initialize(enemy);
        }
    }
}
