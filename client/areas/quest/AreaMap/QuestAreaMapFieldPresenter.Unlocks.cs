/*
 * Plays, as coroutines, the effects for what has newly opened in the area. PlayChapterUnlockEffect
 * comes first, while the map is still to be built; PlayUnlockEffects then walks through the
 * sections and asks the logic at each step what is just unlocked. The answers rest on lists filled
 * by the logic's last reload, so that must have finished before, and the lists are cleared at the
 * end. Each UpdateCurrentSymbol on the way also saves the player's place, which thus follows the
 * avatar.
 */
using System.Collections;
using Solvane.Quorin.Areas.Quest.Components.AreaMap;
using Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Quest.Presenters.AreaMap;

// Shows what has opened since the player last saw the map.
public sealed partial class QuestAreaMapFieldPresenter
{
    /// <summary>
    /// Seconds of pause after the camera's move to a section and after its banner.
    /// </summary>
    private const float Breath = 0.2f;

    /// <summary>Lifts the loading display for the banner of a new chapter, before the map is built.</summary>
    public IEnumerator PlayChapterUnlockEffect(LoadingDisplay loadingDisplay)
    {
        // The logic gives no chapter at difficulties other than normal, so the loading display
        // then stays untouched.
        if (logic.GetUnlockedChapterNumber() is not { } chapter)
        {
            yield break;
        }

        var template = logic.DynamicAsset.ChapterReleaseLoadAsync(logic.Place.WorldId, chapter).ToWait();
        yield return template;
        if (ShowBanner(template.Result) is not { } banner)
        {
            yield break;
        }

        // Lifted once the banner exists, so a failed load never uncovers the unbuilt map.
        yield return loadingDisplay.Hide().ToWait();
        banner.SetParameters(new TriggerAnimatorParameter("Trigger"));
        SolvaneAudioPlayer.Jingle.Play("jingle003");
        yield return banner.EndAsync().ToWait();
        yield return loadingDisplay.Show().ToWait();
        yield return Wait.Seconds(1);
        Destroy(banner.SceneObject);
    }

    /// <summary>Section by section: banner, clouds, routes, symbols, treasures and bosses.</summary>
    public IEnumerator PlayUnlockEffects()
    {
        var sections = logic.GetSectionNo();
        foreach (var section in sections)
        {
            // Comes before the banner and the clouds, so that the symbol already stands there when
            // they clear.
            SectionFirstSymbolForceUnlock(section);
            yield return PlayNewSectionUnlockEffect(section);
            yield return PlayFromPrevRouteUnlockEffect(section);
            yield return PlaySymbolUnlockEffect(section);
            foreach (var boss in AreaMapField.AllSlots.SelectMany(static slot => slot.BossObjects).Where(boss => boss.SectionNo == section))
            {
                yield return boss.PlayEffect(logic.GetUnlockedQuestIds());
            }

            // After the last section there is no first group, and the null id matches no unlocked
            // group, so no route is drawn.
            if (logic.IsJustUnlocked(logic.GetSectionFirstGroup(section + 1)?.GroupId))
            {
                yield return Draw(RoutesOf(section, RouteType.ToNext));
            }
        }

        // This call also saves the player's place in the new area. It has to follow the loop,
        // where UpdateCurrentSymbol saves places in this area and would overwrite it.
        if (logic.GetUnlockedNextAreaId() is not null)
        {
            yield return Draw(RoutesOf(sections[^1], RouteType.ToNext));
        }

        yield return avatarController.CameraFocusAvatar(immediate: false);
        // Everything above reads the lists of new quests and treasures, so they can't be emptied
        // earlier.
        logic.ClearUserQuestUnlockStatus();
        PlayBalloons();
    }

    public void PlayBalloons() => Array.ForEach(AreaMapField.Treasures, static treasure => treasure.PlayBalloonPopup());

    /// <summary>
    /// Select is lazy: a route's effect starts when the coroutine steps to it, which draws the
    /// routes one after another in the order given.
    /// </summary>
    private static IEnumerator Draw(IEnumerable<RouteGroupObject> routes) => routes.Select(static route => route.PlayUnlockEffect()).GetEnumerator();

    /// <summary>
    /// Gives null if the template is missing or its copy has no EffectController. The copy is
    /// recorded in decorations in both of the cases where one was made.
    /// </summary>
    private EffectController? ShowBanner(SceneObject? template)
    {
        var banner = template?.Copy(Transform);
        if (banner is not null)
        {
            decorations.Add(banner);
        }

        return banner?.GetComponent<EffectController>();
    }

    private RouteGroupObject[] RoutesOf(int section, RouteType type) =>
        [.. AreaMapField.Routes.Where(route => route.RouteType == type && route.SectionNo == section).OrderBy(static route => route.Priority)];

    /// <summary>
    /// The destination type must match too, because ToGroupId holds a group id for symbols but a
    /// treasure id for treasures, and the same number could occur in both.
    /// </summary>
    private IEnumerable<RouteGroupObject> GetRoute(int? id, RouteDestinationType destinationType) => AreaMapField.Routes
        .Where(route => route.RouteType == RouteType.Default && route.DestinationType == destinationType && route.ToGroupId == id)
        .OrderBy(static route => route.Priority);

    /// <summary>On a first visit the player's symbol isn't there yet.</summary>
    private void HideAvatarBeforeItsEntrance()
    {
        // Hides the avatar if its symbol is still locked, is the first of its section and has a
        // way leading in. PlayFromPrevRouteUnlockEffect walks it in later.
        if (avatarController.Symbol is { UnLocked: false, Section: { } section } symbol
            && logic.GetSectionFirstGroup(section)!.GroupId == symbol.GroupId && RoutesOf(section, RouteType.FromPrev).Length > 0)
        {
            avatarController.Hide();
        }
    }

    private IEnumerator PlayNewSectionUnlockEffect(int section)
    {
        // Sections count as new on the normal difficulty alone, so at others there is no banner,
        // camera move or parting of clouds.
        if (!logic.GetUnlockedSectionNo().Contains(section))
        {
            yield break;
        }

        var template = logic.DynamicAsset.SectionReleaseLoadAsync(logic.Place.AreaId, section).ToWait();
        yield return template;
        if (section > 1)
        {
            yield return AreaMapField.AreaMapCamera.MoveToSection(section).ToWait();
            yield return Wait.Seconds(Breath);
        }

        if (ShowBanner(template.Result) is { } banner)
        {
            SolvaneAudioPlayer.Jingle.Play("jingle002");
            yield return banner.EndAsync().ToWait();
            yield return Wait.Seconds(Breath);
        }

        // Outside the check for the banner, so the clouds open even if it could not be loaded.
        yield return AreaMapField.AreaMapCloud.PlaySectionUnlockEffect(section).ToWait();
    }

    private SymbolObject? FindNewFirstSymbol(int section) =>
        AreaMapField.FindSymbol(logic.GetSectionFirstGroup(section)?.GroupId) is { } first && logic.IsJustUnlocked(first.GroupId) ? first : null;

    /// <summary>Where no way leads into a section, its first symbol is there from the beginning.</summary>
    private void SectionFirstSymbolForceUnlock(int section)
    {
        if (RoutesOf(section, RouteType.FromPrev).Length == 0)
        {
            FindNewFirstSymbol(section)?.ForceUnlock();
        }
    }

    /// <summary>The way into a section is drawn, and the avatar walks in.</summary>
    private IEnumerator PlayFromPrevRouteUnlockEffect(int section)
    {
        // The pattern asks for at least one route; entrance is the one with the lowest Priority,
        // as RoutesOf sorts by it.
        if (FindNewFirstSymbol(section) is { } first && RoutesOf(section, RouteType.FromPrev) is [var entrance, ..] routes)
        {
            yield return Draw(routes);
            logic.UpdateCurrentSymbol(first);
            yield return avatarController.MoveAvatarOnSectionFirstSymbolRoute(entrance, first);
        }
    }

    /// <summary>The ways to new symbols and treasures, by the symbols at which they begin. The avatar follows those to public symbols.</summary>
    private IEnumerator PlaySymbolUnlockEffect(int section)
    {
        var toSymbols = AreaMapField.Symbols.Where(symbol => symbol.Section == section && logic.IsJustUnlocked(symbol.GroupId))
            .OrderBy(static symbol => symbol.SymbolNo)
            .SelectMany(symbol => GetRoute(symbol.GroupId, RouteDestinationType.Symbol));
        var toTreasures = AreaMapField.Treasures.Where(treasure => treasure.SectionNo == section && treasure.IsJustUnlocked)
            .SelectMany(treasure => GetRoute(treasure.TreasureId, RouteDestinationType.Treasure));
        // If new symbols 4 and 5 are both reached from symbol 3, their routes form one group under
        // 3, and the camera moves there once. Sorting reads all groups before the first pass, so
        // what the loop changes doesn't alter them.
        foreach (var routes in toSymbols.Concat(toTreasures).GroupBy(route => AreaMapField.FindSymbol(route.FromGroupId)!).OrderBy(static routes => routes.Key.SymbolNo))
        {
            var from = routes.Key;
            yield return AreaMapField.AreaMapCamera.MoveTo(from.Transform.Position, from.Section, immediate: false, force: false).ToWait();
            yield return Draw(routes);
            // The avatar follows one route of the group, that with the lowest Priority, and stays
            // where it is if the far end is no public symbol.
            if (AreaMapField.FindSymbol(routes.MinBy(static route => route.Priority)!.OtherEnd(from.GroupId)) is { SymbolType: MainQuestAreaSymbolType.Public } to)
            {
                // The start becomes the current symbol before the walk, since the avatar may stand
                // elsewhere after an earlier group. The target follows on arrival, so the saved
                // place ends there.
                logic.UpdateCurrentSymbol(from);
                yield return avatarController.MoveAvatarSymbolToSymbol(from, to);
                logic.UpdateCurrentSymbol(to);
            }
        }
    }
}
