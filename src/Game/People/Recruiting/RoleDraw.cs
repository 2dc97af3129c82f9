namespace Marivos;

/// <summary>One draw of passengers by their stars: first the promised shares, then luck, held back by the caps.</summary>
/// <param name="byStars">Who can be drawn, the ordinary passengers first. The lists are shuffled.</param>
public sealed class RoleDraw(RecruitConfigUpgrade step, int places, IReadOnlyList<List<RoleType>> byStars)
{
    public const int MostStars = 3;

    private readonly int[] _drawn = new int[MostStars + 1];

    /// <summary>The promised shares may make the list longer than there are places.</summary>
    public void Fill(List<RoleType> roles)
    {
        float[] shares = [0, step.Percentage1, step.Percentage2, step.Percentage3];
        for (int stars = 1; stars <= MostStars; stars++)
        for (int i = Heads(shares[stars]); i > 0; i--)
            roles.Add(Take(stars));

        float[] caps = [0, step.Toplimit1, step.Toplimit2, step.Toplimit3];
        int[] options = [.. step.Weight.Select(option => Math.Clamp(option.Level, 0, MostStars))];
        float[] weights = [.. step.Weight.Select(option => option.Weight / 100f)];
        while (roles.Count < places)
        {
            int stars = Utils.SelectOptionByWeight(options, weights, 0);
            bool capped = caps[stars] != 0 && _drawn[stars] >= Math.Max(Heads(caps[stars]), 1);
            roles.Add(Take(capped ? 0 : stars));
        }
    }

    /// <summary>Below 1 it is a share of the places.</summary>
    private int Heads(float amount) => (int)(amount < 1 ? amount * places : amount);

    private RoleType Take(int stars)
    {
        _drawn[stars]++;
        List<RoleType> roles = byStars[stars].Count > 0 ? byStars[stars] : byStars[0];
        Utils.ListRandom(roles);
        return roles[0];
    }
}
