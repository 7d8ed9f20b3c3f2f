/*
 * Carries the flow shared by screens that raise one character: choosing the character, offering
 * materials and switching the button. Fill hands the character to the model in CharacterGrow. The
 * model's UpdateMaterials event leads to OnSelectionChanged, which sets the button and, while
 * nothing is chosen, refreshes the icons on offer. Subclasses supply the model, the places for
 * chosen materials and the remembered character.
 */
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Character.Scripts;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>A screen that raises one character with materials that the player picks.</summary>
public abstract class SingleGrowSceneBase<TModel> : GrowSceneBase
    where TModel : CharacterGrowSingleBase
{
    private readonly List<GrowMaterialUsableElement> usableElements = [];

    [Stored]
    public PanelBase UsableElemRoot { get; set; } = null!;

    [Stored]
    public GrowMaterialUsableElement UsableElemPrefab { get; set; } = null!;

    [Stored]
    public UIElement UsableElemEmptyInfoText { get; set; } = null!;

    /// <summary>Stands in the button's place until a material is chosen.</summary>
    [Stored]
    public UIElement WarningTapMaterialPanel { get; set; } = null!;

    /// <summary>
    /// Created at the first read and then kept, so the icons and the subscriptions all work on the
    /// same model.
    /// </summary>
    public TModel CharacterGrow => field ??= CreateModel();

    public IReadOnlyList<GrowMaterialUsableElement> UsableElemList => usableElements;

    /// <summary>
    /// Growth is barred during a long press on a material, while the selection may still be
    /// changing.
    /// </summary>
    protected override bool CanGrow => CharacterGrow.CanExecute() && !CharacterGrow.OnLongTapMaterial.Value;

    protected override bool UsesRareMaterial => CharacterGrow.IsSelectConfirmMaterial();

    /// <summary>Whom the screen showed last.</summary>
    protected abstract int? RememberedGroupId { get; }

    private SingleGrowSceneArgsBase? Args => RawArg as SingleGrowSceneArgsBase;

    /// <summary>The first step back lets go of the character.</summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType)
    {
        if (CharacterGrow.Character is null || !CanGlobalBackCore())
        {
            return base.GlobalBack(backType);
        }

        // Cleared along with the character, or the next Fill would take the same one from the
        // arguments again.
        Args?.CharacterGroupId = null;
        CharacterGrow.SetCharacter(null);
        return Observable.ReturnUnit();
    }

    /// <summary>Gives each kind on offer an icon.</summary>
    public void CreateUsableElements()
    {
        var materials = CharacterGrow.Materials;
        // Icons are added but not removed, so they can be reused. With 5 icons and 3 materials,
        // the last two get -1 below, which hides them.
        while (usableElements.Count < materials.Length)
        {
            usableElements.Add(UsableElemPrefab.SceneObject.Copy(UsableElemRoot.Transform).GetComponent<GrowMaterialUsableElement>()!);
            usableElements[^1].Initialize(CharacterGrow, SceneShared);
        }

        foreach (var (index, element) in usableElements.Index())
        {
            element.SetMaterial(materials.ElementAtOrDefault(index)?.Id ?? -1);
        }

        // The lesson only pretends that there are none.
        UsableElemEmptyInfoText.Show(!Array.Exists(materials, CharacterGrow.IsOffered) && !ApplicationContext.Current.Tutorial!.IsCharacterGrowTutorial);
    }

    protected abstract TModel CreateModel();

    /// <summary>Gives the places of the chosen materials.</summary>
    protected abstract GrowMaterialSelectedElement[] InitializeViews();

    protected sealed override void InitializeCore()
    {
        InitializeShow(InitializeViews());
        CharacterGrow.UpdateMaterials.Subscribe(OnSelectionChanged).AddTo(LifetimeDisposables);
        CharacterGrow.PopupEvent
            .SelectMany(static _ => AskAsync(Term.Character.SelectMaterial, Term.Character.WarnSelectGrowCharacter, Term.Shared.OK))
            .Subscribe()
            .AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        ShowChosenCharacter();
    }

    protected override IObservable<Unit> ApplyResultAsync()
    {
        CharacterGrow.UpdateCharacter();
        return Observable.ReturnUnit();
    }

    private void ShowChosenCharacter()
    {
        // An id above 0 in the arguments wins. With null or 0 the remembered one is used, so 0 and
        // a remembered 12 look up group 12.
        var chosen = (Args?.CharacterGroupId > 0 ? Args.CharacterGroupId : RememberedGroupId) is { } groupId
            ? ApplicationContext.Current.User.CharacterList.GetCharacterByGroupId(groupId)
            : null;
        // If no character is found, the current one stays only when there are arguments with
        // IsReset false. Otherwise the screen starts without one.
        CharacterGrow.SetCharacter(chosen ?? (Args is { IsReset: false } ? CharacterGrow.Character : null));
    }

    private void OnSelectionChanged(int[] ids)
    {
        // The hint replaces the button only if choosing a material would help. Without a
        // character, or at the maximum, the button keeps its place.
        var waitsForMaterial = CharacterGrow is { Character: not null, IsMax: false } && ids is [];
        GrowExecButton.SetEnable(CharacterGrow.CanExecute(), isNotSelected: CharacterGrow.Character is null);
        GrowExecButton.ShowInPlace(!waitsForMaterial);
        WarningTapMaterialPanel.ShowInPlace(waitsForMaterial);
        // While pieces are chosen, the icons keep their kinds and update themselves through
        // UpdateAnySelectNum. An empty selection is the moment to match them to the model's
        // materials again.
        if (ids is [])
        {
            CreateUsableElements();
        }
    }
}
