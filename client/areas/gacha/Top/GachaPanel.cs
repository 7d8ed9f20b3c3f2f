using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaButton;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaButton.DrawGachaOfPaymentType;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;

/// <summary>A selection on the gacha top: its banner and a button for each of its gachas.</summary>
public sealed class GachaPanel(GachaDrawSelectResponse response, GachaPlace gachaPlace, GachaDrawSelectKeyResponse noticesResponse)
    : DisposableLogicBase, IGachaListTemplate
{
    private readonly GachaOffer offer = new(GachaSceneType.GachaTop, response, noticesResponse, new(response.DrawCountByGachaId), gachaPlace);

    public GachaListTemplateType GachaListTemplateType => GachaListTemplateType.GachaInfo;

    public GachaDrawSelectResponse GachaDrawSelectResponse => offer.Selection;

    public GachaPlace GachaPlace => offer.GachaPlace;

    public bool CostsFriendPoints => offer.CostsFriendPoints;

    public GachaButtons Buttons => field ??= new(offer);

    public IObservable<Unit> DrawGacha(GachaResponse gacha) => DrawGachaOfPaymentTypeBase.Create(offer, gacha).DrawGacha();

    public IObservable<Unit> NavigateToGachaDetail() =>
        NavigationService.Current.NavigateAsync(GachaDetailSceneArgs.Create(offer.Selection, GachaPlace, offer.Notices, offer.UserInfo));
}
