using Solvane.Quorin.Areas.Battle.Scripts.Effect;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

// The coins and chests of a fallen enemy. A skill's timeline or its death may ask for them; they fall once.
public sealed partial class EnemyPresenter
{
    private const float DropSeconds = 2;
    private const float BoxStaggerSeconds = 0.033f;
    private const float ScatterRange = 0.75f;
    private const float ScatterGap = 0.25f;
    private const int ScatterTries = 30;

    private static readonly Vector2 scatterStretch = new(1, 1.7f);

    private bool hasDroppedGil;
    private bool hasDroppedBoxes;

    public override void DropGil() => DropGilAsync().Subscribe().AddTo(LifetimeDisposables);

    public override void DropItemBox() => DropItemBoxAsync().Subscribe().AddTo(LifetimeDisposables);

    /// <summary>Counts the chests of one that is swept off the field before they have fallen.</summary>
    public void AcquireDrops()
    {
        foreach (var box in Member.IsDead && !hasDroppedBoxes ? Member.DropBoxTypes : [])
        {
            Quest?.Treasures.Drop(box);
        }

        hasDroppedBoxes = true;
    }

    /// <summary>A point within a range that keeps a share of that range away from the others, if one can be found.</summary>
    internal static Vector2 GetFluctuatedRandomVector2(IReadOnlyList<Vector2> existingList, float range, float minimunPercentage)
    {
        var point = Vector2.Zero;
        for (var i = 0; i < ScatterTries; i++)
        {
            var (sin, cos) = MathF.SinCos(Chance.Value * MathF.Tau);
            point = new Vector2(cos, sin) * range * MathF.Sqrt(Chance.Value);
            if (existingList.All(other => Vector2.Distance(other, point) >= range * minimunPercentage))
            {
                break;
            }
        }

        return point;
    }

    private static string BoxEffect(QuestBattleRewardBoxType boxType) => boxType switch
    {
        QuestBattleRewardBoxType.BronzeChest => "VfxGetTreasureNormal",
        QuestBattleRewardBoxType.SilverChest => "VfxGetTreasureSilver",
        QuestBattleRewardBoxType.GoldChest => "VfxGetTreasureGold",
        _ => throw new ArgumentOutOfRangeException(nameof(boxType), boxType, null),
    };

    private IObservable<Unit> DropAsync() => Observable.WhenAll(DropGilAsync(), DropItemBoxAsync()).Amb(Observable.Timer(DropSeconds).ToUnit());

    private IObservable<Unit> DropGilAsync()
    {
        if (hasDroppedGil)
        {
            return Observable.ReturnUnit();
        }

        hasDroppedGil = true;
        return Play(BattleEffectAssets.Enemy("VfxGillGet")).SelectMany(static effect => effect.Value.EndAsync());
    }

    private IObservable<Unit> DropItemBoxAsync()
    {
        if (hasDroppedBoxes)
        {
            return Observable.ReturnUnit();
        }

        hasDroppedBoxes = true;
        var boxes = Member.DropBoxTypes.Where(static box => box != QuestBattleRewardBoxType.None).ToList();
        Member.AcquireDrops();
        List<Vector2> offsets = [];
        return Observable.WhenAll(boxes.ConvertAll(box =>
        {
            var delay = offsets.Count * BoxStaggerSeconds;
            offsets.Add(GetFluctuatedRandomVector2(offsets, ScatterRange, ScatterGap));
            var place = Transform.Position + new Vector3(offsets[^1] * scatterStretch, 0);
            (FieldPresenter as QuestBattleFieldPresenter)?.TreasureLight.Fly(place, box, delay);
            return CreateVisualEffect(BattleEffectAssets.Enemy(BoxEffect(box)), flip: false).SelectMany(effect =>
            {
                effect.Value.Transform.Position = place;
                effect.Show();
                return effect.Value.EndAsync();
            });
        }));
    }
}
