namespace Marivos.Workshop;

/// <summary>A box along three given axes.</summary>
internal struct Extent3
{
    public float U0;
    public float U1;
    public float V0;
    public float V1;
    public float W0;
    public float W1;
    public static readonly Extent3 None = new()
    {
        U0 = 1e9f,
        V0 = 1e9f,
        W0 = 1e9f,
        U1 = -1e9f,
        V1 = -1e9f,
        W1 = -1e9f,
    };

    public void Add(in Extent3 e)
    {
        U0 = Math.Min(U0, e.U0);
        U1 = Math.Max(U1, e.U1);
        V0 = Math.Min(V0, e.V0);
        V1 = Math.Max(V1, e.V1);
        W0 = Math.Min(W0, e.W0);
        W1 = Math.Max(W1, e.W1);
    }

    private void Add(float u, float v, float w)
    {
        U0 = Math.Min(U0, u);
        U1 = Math.Max(U1, u);
        V0 = Math.Min(V0, v);
        V1 = Math.Max(V1, v);
        W0 = Math.Min(W0, w);
        W1 = Math.Max(W1, w);
    }

    public void AddInView(Vector3 spot) => Add(Vector3.Dot(spot, Model.Right), Vector3.Dot(spot, Model.Up), Vector3.Dot(spot, Model.Into));

    public void AddInSun(Vector3 spot) => Add(Vector3.Dot(spot, Model.SunU), Vector3.Dot(spot, Model.SunV), Vector3.Dot(spot, Model.Sun));

    public readonly bool Meets(in Extent3 other, float margin) =>
        other.U0 - margin <= U1
        && other.U1 + margin >= U0
        && other.V0 - margin <= V1
        && other.V1 + margin >= V0
        && other.W0 - margin <= W1
        && other.W1 + margin >= W0;
}
