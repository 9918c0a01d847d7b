// A soft, wide blur: near pixels weigh more than far ones.

vec4 shade()
{
    const int reach = 4;
    vec2 texel = 1.5 / vec2(textureSize(_MainTex, 0));
    vec4 sum = vec4(0.0);
    float weights = 0.0;
    for (int y = -reach; y <= reach; y++)
    {
        for (int x = -reach; x <= reach; x++)
        {
            float weight = exp(-float(x * x + y * y) / float(reach * reach));
            vec4 pixel = texture(_MainTex, uv + vec2(x, y) * texel);
            sum += vec4(pixel.rgb * pixel.a, pixel.a) * weight;
            weights += weight;
        }
    }
    return vec4(sum.rgb / max(sum.a, 0.0001), sum.a / weights) * color;
}
