using System.Reactive.Linq;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.Effect;

namespace Gallery.Shows.Shared;

internal static class SkillCounts
{
    private static readonly string[] Styles = ["damage", "damage", "critical", "heal"];

    /// <summary>Counts of every colour, then one turn after the other until the skills come.</summary>
    [Show("Shared/SkillCounts", 0.5f, 1.5f, 2.5f, 3.5f, 4.35f)]
    private static void Count()
    {
        var camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.OrthographicSize, camera.BackgroundColor) = (4, Color.Parse("#4A4196"));
        var styles = Array.ConvertAll(Styles, static style => new SceneObject(style).AddComponent<SkillCountImageNumber>());
        for (var i = 0; i < Styles.Length; i++)
        {
            styles[i].NumberSprites = [.. Enumerable.Range(0, 10).Select(digit => Resources.Load<Sprite>($"Digits/Digits#{Styles[i]}-{digit}")!)];
            (styles[i].LargeZero, styles[i].LargeOne) = (styles[i].NumberSprites[0], styles[i].NumberSprites[1]);
            Add(i, styles);
        }
    }

    private static void Add(int color, SkillCountImageNumber[] styles)
    {
        var count = new SceneObject("count").AddComponent<SkillCountSprite>();
        count.Transform.LocalPosition = new(0.5f, 2.4f - (color * 1.6f), 0);
        count.NumberPrefab = Resources.Load<SceneObject>("Prefabs/Battle/SkillCountDigit")!.GetComponent<EffectController>()!;
        count.NormalSkillCountImageNumbers = styles;
        count.SetValue(color == 0 ? 120 : 12 - color, color, color % 2 == 1, true);
        for (var turn = 1; turn <= 3; turn++)
        {
            var left = 3 - turn;
            Observable.Timer(turn).Subscribe(_ => count.SetValue(left, color, color % 2 == 1, true));
        }

        Observable.Timer(4).Subscribe(_ => count.End());
    }
}
