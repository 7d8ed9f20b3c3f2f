using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Areas.Avatar.Scripts;

/// <summary>A working copy of an avatar's two looks, what can be chosen for them, and a figure that shows each choice at once.</summary>
public abstract class AvatarEditManagerBase : DisposableLogicBase
{
    private readonly Subject<Unit> partsListUpdated = new();
    private bool isLoading;

    protected AvatarEditManagerBase()
    {
        foreach (var category in Enum.GetValues<AvatarEditCategory>())
        {
            IntPropertys[category] = new((0, 0));
            IntPropertys[category].Skip(1).Where(_ => !isLoading).Subscribe(_ => Change(category)).AddTo(LifetimeDisposables);
        }

        Sex.Skip(1).Where(_ => !isLoading).Subscribe(_ => SetAvatarDataByCurrentSetting()).AddTo(LifetimeDisposables);
    }

    public ReactiveProperty<CharacterSex> Sex { get; } = new(CharacterSex.Male);

    /// <summary>The job whose costume and weapon are edited.</summary>
    public int JobId { get; private set; }

    /// <summary>What is worn of each category. Only accessories have a unique id; 0 is none, or the job's own outfit.</summary>
    public Dictionary<AvatarEditCategory, ReactiveProperty<(int Id, long UniqueId)>> IntPropertys { get; } = [];

    public Dictionary<AvatarEditCategory, AvatarPartThumbnail[]> PartThumbnailLists { get; } = [];

    public IObservable<Unit> OnPartsListUpdated => partsListUpdated;

    public ReactiveProperty<AvatarEditCategory> SelectedCategory { get; } = new(AvatarEditCategory.Hairstyle);

    /// <summary>The look that is shown, as a new object after each change.</summary>
    public ReactiveProperty<AvatarInfoResponse> Look { get; } = new();

    public ReactiveProperty<bool> IsEdited { get; } = new(false);

    public ReactiveProperty<bool> IsZoomed { get; } = new(false);

    protected Dictionary<CharacterSex, AvatarInfoResponse> EditedInfos { get; private set; } = [];

    protected AvatarInfoResponse Edited => EditedInfos[Sex.Value];

    /// <summary>The palette that goes with a tab, if one does.</summary>
    public static AvatarEditCategory? GetColorCategory(AvatarEditCategory category) => category switch
    {
        AvatarEditCategory.Hairstyle => AvatarEditCategory.HairColor,
        AvatarEditCategory.Face => AvatarEditCategory.EyeColor,
        _ => null,
    };

    /// <summary>Lets the figure follow every change from now on.</summary>
    public void SetAvater(AvatarView avatar)
    {
        Look.Subscribe(look => avatar.ShowLook(JobId, look)).AddTo(LifetimeDisposables);
        IsZoomed.Subscribe(isZoomed => avatar.IsZoomed = isZoomed).AddTo(LifetimeDisposables);
    }

    public void ChangeSex() => (Sex.Value, IsEdited.Value) = (Sex.Value == CharacterSex.Male ? CharacterSex.Female : CharacterSex.Male, true);

    public AvatarInfoResponse GetResponse() => new(Edited);

    /// <summary>Whether the hair or the eyes that are worn have a colour of their own.</summary>
    public bool GetCurrentIgnoreColorChangeValue(AvatarPartCategory category) => AvatarPartMasterCache.PartsByPartCategoryAndPartId
        .GetValueOrDefault((category, category == AvatarPartCategory.Hair ? Edited.AvatarHairId : Edited.AvatarFaceId))?.FixedColor == true;

    /// <summary>What can be worn comes first.</summary>
    public void UpdatePartsList()
    {
        foreach (var category in IntPropertys.Keys)
        {
            var tiles = GetChoices(category).Select(part => new AvatarPartThumbnail(this, category, part.Id, part.UniqueId));
            PartThumbnailLists[category] = [.. tiles.OrderBy(static tile => !tile.IsConfigratable)];
        }

        partsListUpdated.OnNext(Unit.Default);
    }

    /// <summary>Takes up the look of the present sex.</summary>
    public void SetAvatarDataByCurrentSetting()
    {
        var look = Edited;
        isLoading = true;
        IntPropertys[AvatarEditCategory.Hairstyle].Value = (look.AvatarHairId, 0);
        IntPropertys[AvatarEditCategory.HairColor].Value = (look.AvatarHairColorId, 0);
        IntPropertys[AvatarEditCategory.Face].Value = (look.AvatarFaceId, 0);
        IntPropertys[AvatarEditCategory.EyeColor].Value = (look.AvatarEyeColorId, 0);
        IntPropertys[AvatarEditCategory.HeadAccessory].Value = (look.AvatarHeaddressId, look.AvatarHeaddressUserAccessoryId);
        IntPropertys[AvatarEditCategory.FaceAccessory].Value = (look.AvatarFaceAccessoryId, look.AvatarFaceUserAccessoryId);
        IntPropertys[AvatarEditCategory.Costume].Value = (AvatarHelper.GetClothPartId(JobId, look, ifDefaultGetZero: true), 0);
        IntPropertys[AvatarEditCategory.Weapon].Value = (AvatarHelper.GetWeaponPartId(JobId, look, ifDefaultGetZero: true), 0);
        isLoading = false;
        UpdatePartsList();
        Look.Value = GetResponse();
    }

    /// <summary>What is offered of a category for the present sex, in its order.</summary>
    protected abstract IEnumerable<(int Id, long UniqueId)> GetChoices(AvatarEditCategory category);

    /// <summary>Begins anew with these looks.</summary>
    protected void Load(Func<CharacterSex, AvatarInfoResponse> lookOf, CharacterSex sex, int jobId)
    {
        isLoading = true;
        EditedInfos = new[] { CharacterSex.Male, CharacterSex.Female }.ToDictionary(static each => each, lookOf);
        (Sex.Value, JobId, IsEdited.Value, IsZoomed.Value) = (sex, jobId, false, false);
        SetAvatarDataByCurrentSetting();
    }

    private void Change(AvatarEditCategory category)
    {
        var look = Edited;
        (look.AvatarHairId, look.AvatarHairColorId) = (Worn(AvatarEditCategory.Hairstyle).Id, Worn(AvatarEditCategory.HairColor).Id);
        (look.AvatarFaceId, look.AvatarEyeColorId) = (Worn(AvatarEditCategory.Face).Id, Worn(AvatarEditCategory.EyeColor).Id);
        (look.AvatarHeaddressId, look.AvatarHeaddressUserAccessoryId) = Worn(AvatarEditCategory.HeadAccessory);
        (look.AvatarFaceAccessoryId, look.AvatarFaceUserAccessoryId) = Worn(AvatarEditCategory.FaceAccessory);
        if (category is AvatarEditCategory.Costume or AvatarEditCategory.Weapon)
        {
            var before = Dressed();
            var outfit = new AvatarJobInfoResponse
            {
                JobId = JobId,
                ClothId = Chosen(AvatarEditCategory.Costume, AvatarHelper.GetDefaultClothPartId(JobId, Sex.Value)),
                WeaponId = Chosen(AvatarEditCategory.Weapon, AvatarHelper.GetDefaultWeaponPartId(JobId, Sex.Value)),
            };
            look.AvatarJobInfos = [.. (look.AvatarJobInfos ?? []).Where(other => other.JobId != JobId).Append(outfit).OrderBy(static each => each.JobId)];
            if (Dressed() == before)
            {
                // The job's own outfit is also offered by its name.
                return;
            }
        }

        (IsEdited.Value, Look.Value) = (true, GetResponse());

        (int Id, long UniqueId) Worn(AvatarEditCategory kind) => IntPropertys[kind].Value;

        (int Cloth, int Weapon) Dressed() => (AvatarHelper.GetClothPartId(JobId, look, ifDefaultGetZero: false), AvatarHelper.GetWeaponPartId(JobId, look, ifDefaultGetZero: false));

        int Chosen(AvatarEditCategory kind, int jobsOwn) => Worn(kind).Id == jobsOwn ? 0 : Worn(kind).Id;
    }
}
