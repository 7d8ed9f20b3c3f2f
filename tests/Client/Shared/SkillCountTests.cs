using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.Effect;

namespace Client.Tests.Shared;

public sealed class SkillCountTests : IDisposable
{
    private readonly SkillCountSprite count = new SceneObject("count").AddComponent<SkillCountSprite>();
    private readonly SkillCountImageNumber style = new SceneObject("style").AddComponent<SkillCountImageNumber>();

    public SkillCountTests()
    {
        style.NumberSprites = [.. Enumerable.Range(0, 10).Select(static digit => Resources.Load<Sprite>($"Digits/Digits#damage-{digit}")!)];
        (style.LargeZero, style.LargeOne) = (style.NumberSprites[3], style.NumberSprites[4]);
        count.NormalSkillCountImageNumbers = [style, style];
        count.NumberPrefab = Resources.Load<SceneObject>("Prefabs/Battle/SkillCountDigit")!.GetComponent<EffectController>()!;
    }

    public void Dispose()
    {
        EngineObject.DestroyImmediate(count.SceneObject);
        EngineObject.DestroyImmediate(style.SceneObject);
    }

    /// <summary>The states of the digits before and after a change, the units first.</summary>
    [Theory]
    [InlineData(15, 25, "- Normal")]
    [InlineData(15, 16, "Normal -")]
    [InlineData(10, 9, "Normal Hide")]
    [InlineData(2, 1, "One")]
    [InlineData(1, 0, "Zero")]
    [InlineData(-7, -8, "Normal")]
    public void Only_digits_that_change_move(int from, int to, string moves)
    {
        Show(from);
        var playing = Array.ConvertAll(Animators, static animator => (State: StateOf(animator), Time: animator.GetCurrentState().NormalizedTime));
        Show(to);
        Assert.Equal(moves.Split(' '), Animators.Select((animator, i) =>
            StateOf(animator) == playing[i].State && animator.GetCurrentState().NormalizedTime > playing[i].Time ? "-" : StateOf(animator)));
    }

    [Fact]
    public void A_hidden_count_comes_back_with_every_digit()
    {
        Show(15);
        count.Hide();
        Player.Play(0.1f);
        Assert.Equal(["Hide", "Hide"], Animators.Select(StateOf));
        count.Reactive();
        Player.Play(0.3f);
        Assert.Equal(["Normal", "Normal"], Animators.Select(StateOf));
    }

    [Fact]
    public void A_digit_that_has_gone_stays_out_of_sight()
    {
        Show(10);
        Show(9);
        Player.Play(0.2f);
        Show(8);
        Assert.Equal([1, 0], Visibilities);

        count.Hide();
        count.SceneObject.SetActive(false);
        count.SceneObject.SetActive(true);
        Player.Play(0.05f);
        Assert.Equal([0, 0], Visibilities);
    }

    [Fact]
    public void The_last_counts_are_large_and_stand_where_the_units_stood()
    {
        Show(12);
        var units = count.GetComponentsInChildren<SkillCountImage>()[0];
        Assert.True(count.GetComponentsInChildren<SkillCountImage>()[1].Transform.LocalPosition.X < -0.1f);
        Show(1);
        Assert.Equal((style.LargeOne, 0f), (units.TargetSprite.Sprite, units.Transform.LocalPosition.X));
    }

    [Theory]
    [InlineData(8, 1)]
    [InlineData(120, 3)]
    public void One_clock_stands_behind_the_middle_of_the_number(int value, int length)
    {
        Show(120);
        Show(value);
        var digits = count.GetComponentsInChildren<SkillCountImage>()[..length];
        var clock = Assert.Single(digits, static digit => digit.Clock.SceneObject.ActiveSelf).Clock;
        Assert.Equal((digits[0].Transform.Position.X + digits[^1].Transform.Position.X) / 2, clock.Position.X, 0.001f);
    }

    private IEnumerable<float> Visibilities => count.GetComponentsInChildren<SkillCountImage>().Select(static digit => digit.TargetSprite.Color.A);

    private Animator[] Animators => count.GetComponentsInChildren<Animator>();

    private static string StateOf(Animator animator) =>
        new[] { "Hide", "Normal", "One", "Zero", "End" }.First(name => animator.GetCurrentState().IsName(name));

    private void Show(int value)
    {
        count.SetValue(value + 1, 0, false, true);
        count.SetValue(value, 0, false, true);
        Player.Play(0.3f);
    }
}
