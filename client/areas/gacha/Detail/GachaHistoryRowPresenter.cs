using System.Globalization;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Presenters;

public sealed class GachaHistoryListPresenter : RecycledRowListPresenter<GachaHistoryResponse, GachaHistoryRowPresenter>;

public sealed class GachaHistoryRowPresenter : RecycledRowPresenter<GachaHistoryResponse>
{
    private readonly ReactiveProperty<ISolvaneObject?> drawn = new();

    [Stored]
    public SolvaneObjectIconPresenter CharacterIconImage { get; set; } = null!;

    [Stored]
    public TextElement CharacterName { get; set; } = null!;

    [Stored]
    public TextElement GetDate { get; set; } = null!;

    [Stored]
    public TextElement GachaName { get; set; } = null!;

    [Stored]
    public GachaCharacterRankSpriteSelector CharacterRankSpriteSelector { get; set; } = null!;

    public override void ReplaceModel(GachaHistoryResponse model)
    {
        base.ReplaceModel(model);
        var item = drawn.Value = SolvaneObjectBase.Create(model.DrawResult.SolvaneObject);
        item.SubscribeNavigateToPopupInfoByLongTap(SceneShared.CanUserInput, CharacterIconImage).AddTo(ModelDependentDisposables);
        CharacterRankSpriteSelector.Rank = (CharacterRank)model.DrawResult.SolvaneObject.CharacterRank;
        CharacterRankSpriteSelector.ShowInPlace(item.ObjectCategory == ObjectCategory.Character);
        (CharacterName.Text, GachaName.Text) = (item.NameWithNumText, model.GachaName);
        GetDate.Text = model.DrawDateTime.ToString("MM/dd HH:mm", CultureInfo.InvariantCulture);
    }

    protected override void InitializeParts(GachaHistoryResponse first) => CharacterIconImage.Initialize(drawn, SceneShared);
}
