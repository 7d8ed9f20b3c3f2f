using System.Reactive.Linq;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Enums;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>Numbers as they pop up in battle, and one on a page.</summary>
internal static class BattleNumbers
{
    private static readonly (int Value, NumberPresentationType Type, int Style)[] Numbers =
    [
        (1280, NumberPresentationType.DamageNormal, 1),
        (99999, NumberPresentationType.DamageStrong, 2),
        (7, NumberPresentationType.DamageWeak, 1),
        (640, NumberPresentationType.Heal, 3),
        (25, NumberPresentationType.HealTp, ImageNumber.HealTpAssetId),
        (1500, NumberPresentationType.GainGpBlue, ImageNumber.GainGpBlueAssetId),
        (320, NumberPresentationType.GainGpRed, ImageNumber.GainGpRedAssetId),
    ];

    [Show("Battle/Numbers", 0.06f, 0.12f, 0.3f, 0.6f, 0.8f)]
    private static void Begin()
    {
        GameData.Load();
        OpenWorld(5.68f);
        var template = Resources.Load<ImageNumber>("Prefabs/Battle/ImageNumber")!;
        for (var i = 0; i < Numbers.Length; i++)
        {
            var (value, type, style) = Numbers[i];
            var number = template.Copy();
            number.Transform.Position = new(0, 4 - (i * 1.1f), 0);
            number.Show(value, type, StyleOf(style));
        }

        var onPage = new SceneObject("number", typeof(RectTransform)).AddComponent<UIImageNumber>();
        onPage.Transform.SetParent(new SceneObject("page", typeof(Canvas)).Transform, keepWorldPlace: false);
        onPage.RectTransform.SizeDelta = new(600, 40);
        onPage.RectTransform.AnchoredPosition = new(0, -500);
        (onPage.Sprites, onPage.Number, onPage.Spacing) = (StyleOf(1), 12345678901, -6);
    }

    private static BattleImageNumber StyleOf(int id) => ImageNumber.LoadBattleImageNumberAsync(id).Wait()!.GetComponent<BattleImageNumber>()!;
}
