using Solvane.Quorin.Areas.Cooking.Scripts;

namespace Solvane.Quorin.Areas.Cooking.Presenters;

/// <summary>A pot, as good and as jewelled as it has become.</summary>
public sealed class CookingPotImagePresenter : SolvanePresenterBase<CookingModel?>
{
    private const int JewelsInRow = 5;
    private const int GreatJewel = 6;

    [Stored]
    public ImageElement BackImage { get; set; } = null!;

    [Stored]
    public ImageElement FrontImage { get; set; } = null!;

    [Stored]
    public ImageElement[] JewelImages { get; set; } = [];

    public override void Initialize(CookingModel? argument, SceneSharedParameters sceneShared)
    {
    }

    public IObservable<Unit> UpdatePotBodyImage(CookingPotType potType) => Observable.WhenAll(
        CookingAssets.PotAsync($"{(int)potType:00}_front").Do(sprite => FrontImage.Sprite = sprite).ToUnit(),
        CookingAssets.PotAsync($"{(int)potType:00}_back").Do(sprite => BackImage.Sprite = sprite).ToUnit());

    public IObservable<Unit> UpdatePotJewelImage(int jewelCount)
    {
        Array.ForEach(JewelImages, static image => image.Show(false));
        return Observable.WhenAll(JewelsOf(jewelCount).Select(jewel =>
        {
            var image = JewelImages[jewel - 2];
            image.Show(true);
            return CookingAssets.PotAsync($"rank_0{jewel}").Do(sprite => image.Sprite = sprite).ToUnit();
        })).DefaultIfEmpty();
    }

    public IObservable<Unit> UpdateAllImage(CookingPotType potType, int jewelCount) => Observable.WhenAll(UpdatePotBodyImage(potType), UpdatePotJewelImage(jewelCount));

    /// <summary>The first comes with the second level. Each row that is full leaves a great one, and the next begins.</summary>
    internal static IEnumerable<int> JewelsOf(int count)
    {
        var last = count < 2 ? 0 : count % JewelsInRow is > 0 and var rest ? rest : JewelsInRow;
        return Enumerable.Range(2, Math.Max(0, last - 1)).Concat(count > JewelsInRow ? [GreatJewel] : []);
    }
}
