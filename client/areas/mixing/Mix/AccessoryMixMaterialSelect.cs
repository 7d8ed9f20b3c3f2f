using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>A mix that the player is putting together: the accessory whose luck is to rise, and the others of its recipe that go into it.</summary>
public sealed class AccessoryMixMaterialSelect(AccessoryMixAnimationPresenter animationPresenter) : DisposableLogicBase
{
    private const int MidiumGain = 6;
    private const int HighGain = 20;

    /// <summary>None until the player has chosen one.</summary>
    public ReactiveProperty<Accessory> BaseAccessory { get; } = new(Observable.Never<Accessory>());

    public ReactiveProperty<Accessory[]> Materials { get; } = new([]);

    public AccessoryMixType MixType => Base.MixType;

    public int SlotCount => MixType switch
    {
        AccessoryMixType.Mix => GameRules.MostMixMaterials,
        AccessoryMixType.LimitBreak => 1,
        _ => 0,
    };

    /// <summary>All that the materials hold, though the base may not take it all.</summary>
    public int AddLuck => Materials.Value.Sum(material => material.GetIncreaseLuck(MixType));

    public int AfterLuck => GetAfterLuck(Base, Materials.Value);

    public int LuckCap => GetLuckCap(Base, Materials.Value);

    /// <summary>Tells as soon as there is a base, and whenever it or the materials change.</summary>
    public IObservable<Unit> OnChanged => BaseAccessory.CombineLatest(Materials, static (_, _) => Unit.Default);

    private Accessory Base => BaseAccessory.Value;

    /// <summary>A material at the final cap takes the base beyond the ordinary one.</summary>
    public static int GetLuckCap(Accessory piece, IEnumerable<Accessory> materials) =>
        piece.MixType != AccessoryMixType.Mix || materials.Any(static material => material.MixType == AccessoryMixType.LimitBroken) ? piece.MaxLimitBreakMixLuck : piece.MaxNormalMixLuck;

    public static int GetAfterLuck(Accessory piece, Accessory[] materials) =>
        Math.Min(piece.Luck + materials.Sum(material => material.GetIncreaseLuck(piece.MixType)), GetLuckCap(piece, materials));

    public static HomingLightEffectType GetHomingLightEffectType(AccessoryMixResultResponse response) => (response.AfterBaseAccessory.Luck - response.BeforeLuck) switch
    {
        < MidiumGain => HomingLightEffectType.Low,
        < HighGain => HomingLightEffectType.Midium,
        _ => HomingLightEffectType.High,
    };

    public void Reset(Accessory piece) => (Materials.Value, BaseAccessory.Value) = ([], piece);

    public void ResetSelected() => Materials.Value = [];

    public void SetSelectedResult(IEnumerable<Accessory> selected) => Materials.Value = [.. selected.Where(static piece => piece.LockedDateTime.Value is null).Take(SlotCount)];

    public Accessory[] GetCandidates() => ApplicationContext.Current.Tutorial!.IsMixTutorial
        ? [Accessory.GetTutorialDummyMaterialAccessory()]
        : [.. ApplicationContext.Current.User.AccessoryList.All.Where(piece => piece.RecipeId == Base.RecipeId && piece.Key != Base.Key && (MixType == AccessoryMixType.Mix || piece.Quality == AccessoryQuality.SHQ))];

    public IObservable<Unit> OpenSelectPopUp() => SlotCount > 0 && GetCandidates() is { Length: > 0 } candidates
        ? NavigationService.Current.NavigateAsync(new AccessoryMixMaterialSelectPopupSceneArgs(this, candidates), keepCurrentScene: true)
        : Observable.ReturnUnit();

    /// <summary>Has the server mix, and brings the player's things up to date. The show is <see cref="AfterMix"/>.</summary>
    public IObservable<AccessoryMixResultResponse> Mix()
    {
        var ids = Array.ConvertAll(Materials.Value, static material => material.Key);
        return (MixType == AccessoryMixType.Mix ? Base.NormalMix(ids) : Base.LimitBreakMix(ids[0])).Do(reply =>
        {
            var user = ApplicationContext.Current.User;
            user.AccessoryList.Update(new(reply.AfterBaseAccessory));
            user.AccessoryList.Remove(ids);
            user.AccessoryMaterialList.Add(Array.ConvertAll(reply.MixRewardMaterialResponse, static material => new AccessoryMaterial(material)));
            Array.ForEach(reply.Decks ?? [], user.DeckManager.UpdateDeckByResponse);
        });
    }

    public IObservable<Unit> AfterMix(AccessoryMixResultResponse response) => Observable.Defer(() => animationPresenter
        .StartAnimation(MixType == AccessoryMixType.Mix ? GetHomingLightEffectType(response) : HomingLightEffectType.High, Materials.Value.Length)
        .Do(_ => Reset(new(response.AfterBaseAccessory)))
        .SelectMany(_ => NavigationService.Current.NavigateAsync(new AccessoryMixMaterialResultSceneArgs(response), keepCurrentScene: true))
        .Ensure(() => animationPresenter.Filter.Show(false)));

    /// <summary>The lesson's mix is only shown.</summary>
    public IObservable<Unit> AfterMixTutorial(AccessoryResponse response)
    {
        var result = new AccessoryMixResultResponse { AfterBaseAccessory = response, BeforeLuck = response.Luck, MixRewardMaterialResponse = [] };
        response.Luck += AccessoryQuality.CQ.GetDefaultLuckValue();
        return AfterMix(result);
    }
}

/// <summary>The materials that the player has picked for a mix. Once they reach the cap, no more are taken.</summary>
public sealed class AccessoryMixMaterialSelectList(int num, IReadOnlyReactiveCollection<AccessoryThumbnail> itemList, Accessory baseAccessory)
    : AccessoryThumbnailSelectList(num, itemList)
{
    public Accessory[] Picked => [.. SelectedItemList.Select(static thum => thum.Accessory.Value)];

    /// <summary>What the base would have after the mix.</summary>
    public int Luck => AccessoryMixMaterialSelect.GetAfterLuck(baseAccessory, Picked);

    public override void Select(AccessoryThumbnail item)
    {
        var isSaturated = baseAccessory.MixType == AccessoryMixType.Mix && Luck >= baseAccessory.MaxNormalMixLuck;
        if (!item.IsFiltered.Value && !item.IsAvatarSetting.Value && (item.SelectedNum.Value > 0 || !isSaturated))
        {
            // Where there is one slot, a pick takes the place of the one before.
            if (MaxNum == 1 && item is { SelectedNum.Value: 0, IsLocked: false } && SelectedItemList is [var former])
            {
                base.Select(former);
            }

            base.Select(item);
        }
    }
}
