using Client.Tests.Data;
using Solvane.Quorin;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.Spectacle.Builder;
using Solvane.Quorin.Features.Spectacle.Data;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Client.Tests.Media;

public sealed class TheaterTests : LoadedGame
{
    private readonly SpectacleTheater theater = SpectacleTheater.Current;

    public TheaterTests()
    {
        // Whoever leaves the home screen switches it off.
        theater.Activate();
        SystemSettings.Initialize();
        SolvaneAudioPlayer.Initialize();
        theater.RegisterCharactersAsync([1010, 1020], withEffect: true, isLocked: false).Await();
    }

    public override void Dispose()
    {
        theater.CleanCharacters(isOnlyCache: false);
        theater.Disactivate();
        base.Dispose();
    }

    [Fact]
    public void One_character_is_on_and_the_others_wait_backstage()
    {
        Assert.True(theater.IsHide);
        theater.ReplaceCharacter(1010);
        theater.ReplaceCharacter(1020);

        Assert.Equal([false, true], new[] { 1010, 1020 }.Select(IsSeen));
        Assert.Equal(1020, theater.CurrentCharacter!.CharacterId);

        theater.CleanCharacters(isOnlyCache: true);
        Assert.Equal([1020], theater.Characters.Keys);
        Assert.True(IsSeen(1020));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_character_that_is_built_anew_leaves_no_former_figure_behind(bool isCleaned)
    {
        theater.ReplaceCharacter(1010);
        var former = theater.CurrentCharacter!.SkeletonObject!;
        theater.RegisterCharacterAsync(1010, withEffect: true, isLocked: false).Await();
        Assert.True(former.IsAlive);

        if (isCleaned)
        {
            theater.CleanCharacters(isOnlyCache: false);
        }
        else
        {
            theater.ReplaceCharacter(1010);
            Assert.True(IsSeen(1010));
        }

        Player.Play(0.1f);
        Assert.False(former.IsAlive);
    }

    [Fact]
    public void A_character_shows_off_and_waits_again()
    {
        theater.ReplaceCharacter(1010);
        var figure = theater.CurrentCharacter!.SkeletonObject!;

        var end = theater.CurrentCharacter.AppealAsync().Record();
        Assert.Equal("appeal", figure.SkeletonAnimation!.GetAnimation(0));
        Assert.True(figure.Effects.Single().ActiveInHierarchy);
        Assert.Contains("se_appeal_00001010", SolvaneAudioManager.Playing.Select(sound => sound.GetName()));
        Player.Play(3);

        Assert.Equal("()", end.ToString());
        Assert.Equal("wait", figure.SkeletonAnimation.GetAnimation(0));
        Assert.False(figure.Effects.Single().ActiveInHierarchy);
    }

    [Fact]
    public void Every_companion_waits_and_shows_off_in_its_own_way()
    {
        int[] ids = [1010, 1020, 1030, 1040, 1050, 1060, 1070, 1080];
        theater.RegisterCharactersAsync(ids, withEffect: false, isLocked: false).Await();
        var figures = ids.Select(id => theater.Characters[id].SkeletonObject!.SkeletonAnimation!.Skeleton!.Data).ToArray();

        Assert.All(["wait", "appeal"], clip => Assert.Equal(ids.Length, figures.Select(figure => figure.FindAnimation(clip)).Distinct().Count()));
    }

    [Fact]
    public void Every_companion_has_a_place_on_the_stage() => Assert.All(
        CharacterMasterCache.All, static master => Assert.Equal(master.CharacterId, SpectacleMasterCache.GetByCharacterIdAsync(master.CharacterId).Await()?.CharacterId));

    [Fact]
    public void Gates_are_shut_during_a_change()
    {
        theater.ReplaceCharacter(1010);
        var change = theater.ReplaceCharacterAndMoveCameraAsync(1020, distanceX: 8).Record();
        Assert.False(theater.CanChangeCharacter.Value);
        Assert.Equal(1010, theater.CurrentCharacter!.CharacterId);

        Player.Play(1);
        Assert.Equal("() end", change.ToString());
        Assert.True(theater.CanChangeCharacter.Value);
        Assert.Equal(1020, theater.CurrentCharacter.CharacterId);
    }

    [Fact]
    public void A_locked_character_is_dark_and_keeps_still()
    {
        theater.ReplaceCharacter(1010);
        var character = theater.CurrentCharacter!;
        character.IsLocked = true;
        Player.Play(0.1f);

        Assert.Equal("() end", character.AppealAsync().Record().ToString());
        Assert.Equal("wait", character.SkeletonObject!.SkeletonAnimation!.GetAnimation(0));
        Assert.Equal(0.2f, character.SkeletonObject.SkeletonAnimation.Skeleton!.Color.R);
    }

    [Fact]
    public void A_character_without_data_leaves_the_stage_empty()
    {
        theater.RegistAndReplaceCharacterAsync(9999, withEffect: true, isLocked: false).Await();

        Assert.Equal("() end", theater.CurrentCharacter!.AppealAsync().Record().ToString());
    }

    [Fact]
    public void What_hangs_on_a_character_may_appear_in_its_own_way()
    {
        theater.ReplaceCharacter(1010);
        var parent = theater.CurrentCharacter!.SkeletonObject!.SkeletonAnimation!;
        var part = new SceneObject("lantern").AddComponent<SkeletonChild>();
        part.SetParent(parent, "target_center", 0.5f, SortingLayer.Default, 10, depthOrder: -5, isReversal: true);
        Assert.Equal(new Vector3(-0.5f, 0.5f, 0.5f), part.Transform.LocalScale);
        Assert.Equal(-0.05f, part.Transform.LocalPosition.Z);

        part.Disactivate();
        Assert.False(part.SceneObject.ActiveSelf);
        part.Activate();
        Assert.True(part.SceneObject.ActiveSelf);

        var glow = part.SceneObject.AddComponent<Glow>();
        part.Disactivate();
        Assert.Equal((true, "out"), (part.SceneObject.ActiveSelf, glow.Last));
    }

    private bool IsSeen(int id) => theater.Characters[id].SkeletonObject!.SceneObject.ActiveInHierarchy;

    private sealed class Glow : ScriptComponent, IActivator
    {
        public string Last { get; private set; } = "";

        public IObservable<Unit> ActivateAsync() => Observable.Defer(() => Do("in"));

        public IObservable<Unit> DisactivateAsync() => Observable.Defer(() => Do("out"));

        private IObservable<Unit> Do(string what)
        {
            Last = what;
            return Observable.ReturnUnit();
        }
    }
}
