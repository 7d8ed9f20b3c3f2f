using Engine.Drawing;

namespace Engine.Tests.Drawing;

public class SheetSpaceTests
{
    [Fact]
    public void Rectangles_that_come_and_go_never_meet_and_leave_all_room_behind()
    {
        var dice = new Random(1);
        var space = new SheetSpace();
        var taken = new List<Rect>();
        for (var i = 0; i < 3000; i++)
        {
            if (taken.Count > 0 && dice.Next(5) < 2)
            {
                var gone = taken[dice.Next(taken.Count)];
                taken.Remove(gone);
                Give(gone);
                continue;
            }

            var (width, height) = (dice.Next(1, 24), dice.Next(1, 24));
            if (space.TryTake(width, height, out var x, out var y))
            {
                var part = new Rect(x, y, width, height);
                Assert.Equal(part, part.Intersect(new(0, 0, SheetSpace.Side, SheetSpace.Side)));
                Assert.DoesNotContain(taken, part.Overlaps);
                taken.Add(part);
            }
        }

        taken.ForEach(Give);
        Assert.True(space.TryTake(SheetSpace.Side, SheetSpace.Side, out _, out _));

        void Give(Rect part) => space.Give((int)part.X, (int)part.Y, (int)part.Width, (int)part.Height);
    }
}
