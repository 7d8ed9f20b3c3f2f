using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Enums;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>Enemies from their templates, as fights drive them.</summary>
internal static class EnemyActions
{
    private static readonly string[] Names = ["StoneLion", "FestivalDragon", "RoofPangolin", "LanternToad", "LanternThief", "DazzledBat"];

    [Show("Enemies/Actions", 0.3f, 0.7f, 1.2f, 1.8f, 2.6f)]
    private static void Begin()
    {
        OpenWorld(5.68f);
        for (var i = 0; i < Names.Length; i++)
        {
            var enemy = Resources.Load<SceneObject>($"Prefabs/Enemies/{Names[i]}")!.Copy().GetComponent<EnemyFigure>()!;
            enemy.Transform.Position = new((i % 2 * 3) - 1.6f, 2 - (i / 2 * 3.4f), 0);
            enemy.Initialize(null, null).Subscribe();
            enemy.SetScale(0.45f);
            enemy.EnemyAction.SummonedObserveActionEnd();
            After(0.6f, () => enemy.SetAdditiveColor(new(0.5f, 0, 0)));
            After(1, () => enemy.SetAdditiveColor(Color.Black));
            After(1, () => enemy.EnemyAction.IsBadStatus = true);
            After(1.5f, () => enemy.EnemyAction.PlayAction(EnemyActionState.AttackNormal, true));
            After(2, () => enemy.SetOverlayEffect(SpineFigureOverlayEffectType.OtherSelf));
        }
    }
}
