using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Service.Api;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>An accessory, or some of a material or a ticket, with a price.</summary>
public class BazaarGoods(ObjectCategory objectCategory, int objectId, int num, int unitPrice) : DisposableLogicBase
{
    public ObjectCategory ObjectCategory => objectCategory;

    public int ObjectId => objectId;

    public int Num => num;

    public int UnitPrice { get; set; } = unitPrice;

    public long TotalPrice => (long)UnitPrice * Num;

    /// <summary>In hundredths of a percent.</summary>
    public virtual int DiscountRate => 0;

    /// <summary>What the buyer pays for all of it.</summary>
    public virtual long DiscountPrice => Bazaar.GetDiscountPrice(TotalPrice, DiscountRate);

    public double DiscountUnitPrice => (double)DiscountPrice / Num;

    /// <summary>The very accessory, where that is known.</summary>
    public AccessoryDetailInfo? Detail { get; init; }

    public bool IsAccessory => objectCategory == ObjectCategory.Accessory;

    /// <summary>The server's name for it, where it sends one.</summary>
    public string? SentName { get; init; }

    public string ObjectName => SentName ?? Words.Name;

    public string NameWithNum => IsAccessory || Num == 0 ? ObjectName : ObjectName + Num.AsCount();

    /// <summary>The word for counting it. Nobody counts accessories.</summary>
    public string Unit => IsAccessory ? "" : ByKind(default, Term.Shared.CategoryAccessoryMaterialUnit, Term.Shared.CategoryQuestTicketUnit).GetTerm();

    public ISolvaneObject Item => SolvaneObjectBase.Create(new() { ObjectCategory = objectCategory, ObjectId = objectId, Num = Num, Name = ObjectName, Description = Words.Desc });

    public BazaarType BazaarType => ByKind(BazaarType.Accessory, BazaarType.Material, BazaarType.Ticket);

    protected static IBazaar Service => new SolvaneClient().Bazaar;

    protected static UserModel User => ApplicationContext.Current.User;

    private (string Name, string Desc) Words => objectCategory switch
    {
        ObjectCategory.Accessory when AccessoryMasterCache.ByAccessoryId[objectId] is var master => (master.Name, master.Desc),
        ObjectCategory.AccessoryMaterial when AccessoryMaterialMasterCache.ByAccessoryMaterialId[objectId] is var master => (master.Name, master.Desc),
        ObjectCategory.QuestTicket when QuestTicketMasterCache.ByTicketId[objectId] is var master => (master.Name, master.Desc),
        _ => throw UnknownKind(),
    };

    /// <summary>What an accessory's skills of one type come to.</summary>
    public int GetSortParam(int? skillTypeId) => Detail?.BaseSkills.Concat(Detail.ExtraSkills).Where(skill => skill.SupportSkillTypeId == skillTypeId).Sum(static skill => skill.Rate) ?? 0;

    public IObservable<Unit> OpenDetailAsync() => NavigationService.Current.ShowPopupAsync(
        Detail is not null ? new BazaarAccessoryDetailSceneArgs(Detail)
        : objectCategory == ObjectCategory.QuestTicket ? new SolvaneObjectSimpleDetailPopupSceneArgs(Item)
        : new AccessoryMaterialDetailSceneArgs(objectId, isMaterial: !IsAccessory));

    /// <summary>If the price is far from what is usual, asks whether the player means it.</summary>
    public IObservable<bool> NotReasonableConfirm(Term.Bazaar below, Term.Bazaar above) => Service.IsReasonablePriceAsync(BazaarType, objectId, UnitPrice).SelectMany(verdict =>
        verdict.ReasonableType == ReasonablePriceType.Reasonable ? Observable.Return(true) : NavigationService.Current.PopupAsync<bool>(new OkCancelPopUpSceneArgs
        {
            Title = Term.Shared.Warning.GetTerm(),
            Body = (verdict.ReasonableType == ReasonablePriceType.Above ? above : below).With(SolvaneColor.ConvertColorCode(SolvaneColor.UIFontColor.WarningForLight)),
            OkButtonText = Term.Shared.OK.GetTerm(),
            CancelButtonText = Term.Shared.Cancel.GetTerm(),
        }));

    public T ByKind<T>(T accessory, T material, T ticket) => objectCategory switch
    {
        ObjectCategory.Accessory => accessory,
        ObjectCategory.AccessoryMaterial => material,
        ObjectCategory.QuestTicket => ticket,
        _ => throw UnknownKind(),
    };

    /// <summary>Makes the call that is for this kind of goods.</summary>
    protected IObservable<T> Call<T>(Func<IObservable<T>> accessory, Func<IObservable<T>> material, Func<IObservable<T>> ticket) => ByKind(accessory, material, ticket)();

    private static NotSupportedException UnknownKind() => new("想定されていないカテゴリ");
}
