using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Enums;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>Enemies from their templates, as fights drive them.</summary>
internal static class EnemyActions
{
    private static readonly string[] Names =
    [
        "StoneLion", "FestivalDragon", "PaperGuardian", "RoofPangolin", "LanternToad", "LanternThief",
        "DazzledBat", "SkyLanternFish", "FogMonkey", "TeaBasket", "RailFirefly", "RoofCat",
    ];

    [Show("Enemies/Actions", 0.3f, 0.7f, 1.2f, 1.66f, 1.8f, 2.6f)]
    private static void Begin()
    {
        OpenWorld(5.68f);
        for (var i = 0; i < Names.Length; i++)
        {
            var enemy = Create(Names[i], new((i % 3 * 2.1f) - 2.2f, 3 - (i / 3 * 2.7f), 0));
            enemy.SetScale(i < 4 ? 0.36f : 0.65f);
            enemy.EnemyAction.SummonedObserveActionEnd();
            After(0.6f, () => enemy.SetAdditiveColor(new(0.5f, 0, 0)));
            After(1, () => enemy.SetAdditiveColor(Color.Black));
            After(1, () => enemy.EnemyAction.IsBadStatus = true);
            After(1.5f, () => enemy.EnemyAction.PlayAction(EnemyActionState.AttackNormal, true));
            After(2, () => enemy.SetOverlayEffect(SpineFigureOverlayEffectType.OtherSelf));
        }
    }

    [Show("Enemies/Special", 0.4f, 1.2f, 1.9f, 2.2f)]
    private static void Special()
    {
        OpenWorld(8);
        var enemy = Create("PaperGuardian", new(-2, -1, 0));
        enemy.SetScale(0.9f);
        After(0.1f, () => enemy.EnemyAction.PlayAction(EnemyActionState.AttackSpecial, true));
    }

    private static EnemyFigure Create(string name, Vector3 place)
    {
        var enemy = Resources.Load<SceneObject>($"Prefabs/Enemies/{name}")!.Copy().GetComponent<EnemyFigure>()!;
        enemy.Transform.Position = place;
        enemy.Initialize(null, null).Subscribe();
        return enemy;
    }
}
